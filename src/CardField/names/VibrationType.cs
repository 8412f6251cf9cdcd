public enum VibrationType { soft, success, rigid, failure, selection }

/*
 * Choices for SetOrientation; horizontal is zero, hence the default value.
 */
namespace Korva.Utilites;

public enum OrientationType { horizontal, vertical, auto }

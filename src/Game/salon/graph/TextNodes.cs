namespace Korva.Nodes
{
    public abstract class BaseNode
    {
        public const string Input = "input", Output = "output";

        readonly List<NodePort> ports = [];

        protected BaseNode(params ReadOnlySpan<string> names)
        {
            foreach (var name in names) AddPort(name);
        }

        public IReadOnlyList<NodePort> Ports => ports;

        public virtual TextGraph.NodeType GetNodeType() => TextGraph.NodeType.start;

        public NodePort? Port(string name) => ports.Find(port => port.Name == name);

        protected void AddPort(string name) => ports.Add(new(this, name, isOutput: name != Input));
    }
}

namespace Korva.Nodes.TextNodes
{
    public sealed class StartNode() : BaseNode(Output);

    public sealed class EndNode() : BaseNode(Input)
    {
        public override TextGraph.NodeType GetNodeType() => TextGraph.NodeType.end;
    }

    /// <summary>Something to read, after which the talk goes on.</summary>
    public abstract class LineNode() : BaseNode(Input, Output)
    {
        public string key = "";
    }

    /// <summary>The guest speaks; the emotion sets his face and voice.</summary>
    public sealed class SpeechClientNode : LineNode
    {
        public SalonEmotion emotion;

        public override TextGraph.NodeType GetNodeType() => TextGraph.NodeType.speech_client;
    }

    public sealed class SpeechSelfNode : LineNode
    {
        public SalonEmotion emotion;

        public override TextGraph.NodeType GetNodeType() => TextGraph.NodeType.speech_self;
    }

    public sealed class NarratorNode : LineNode
    {
        public override TextGraph.NodeType GetNodeType() => TextGraph.NodeType.narrator;
    }

    /// <summary>A card is laid; the text is its meaning.</summary>
    public sealed class ActionNode : LineNode
    {
        public SalonCards crad; // sic

        public override TextGraph.NodeType GetNodeType() => TextGraph.NodeType.action;
    }

    public sealed class QuestionNode : BaseNode
    {
        public readonly QuestionData[] questions;

        /// <param name="questions">The answers. Each has an output of its own.</param>
        public QuestionNode(QuestionData[] questions) : base(Input)
        {
            this.questions = questions;
            for (var i = 0; i < questions.Length; i++) AddPort(PortOf(i));
        }

        public static string PortOf(int answer) => $"questions {answer}";

        public override TextGraph.NodeType GetNodeType() => TextGraph.NodeType.question;
    }

    /// <summary>An answer: what it costs, and what the guest leaves for it in the end.</summary>
    public struct QuestionData
    {
        public PlayerItemType item_pay, item_reward;
        public int count_pay, count_reward;
        public string key;
    }
}

// there is one running game in a process
[assembly: CollectionBehavior(DisableTestParallelization = true)]

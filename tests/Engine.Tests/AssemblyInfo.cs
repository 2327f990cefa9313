// A process has one scene and one clock, so tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

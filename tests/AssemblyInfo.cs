// The game keeps one save, one battle host and one UI manager: its checks run one after another.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

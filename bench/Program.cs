using Bench;

// Each in a class of its own: an empty window must not wait for what the others load.
if (args is ["--window"])
    EmptyWindow.Open();
else if (args is ["--start"])
    LoginTimes.Print();
else
    Benchmarks.Run(args);

Console.WriteLine("nothing to pack");

System.Console.WriteLine("Vornhale");

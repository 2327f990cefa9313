using System.Globalization;
using Pexlor.Studio;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;

var commands = typeof(Command).Assembly.GetTypes()
    .Where(type => type.IsSubclassOf(typeof(Command)) && !type.IsAbstract)
    .Select(type => (Command)Activator.CreateInstance(type)!)
    .OrderBy(command => command.Name)
    .ToList();

if (commands.Find(command => command.Name == args.FirstOrDefault()) is { } chosen)
{
    return chosen.Run(args[1..]);
}

Console.WriteLine("Makes the game's packaged resources. Commands:");
foreach (var command in commands)
{
    Console.WriteLine($"  {command.Name,-14}{command.Summary}");
}

return args.Length == 0 ? 0 : 2;

namespace Client.Core;

/// <summary>How logs call a task: by its class and the method that it runs.</summary>
static class TaskText
{
    public static string Of(object task, Delegate? action) =>
        $"{task.GetType().Name}:{(action == null ? "null" : $"{action.Method.DeclaringType?.FullName}.{action.Method.Name}")}";
}

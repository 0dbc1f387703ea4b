namespace System.Runtime.CompilerServices;

/// <summary>Lets records compile for the compiler's own, older runtime.</summary>
static class IsExternalInit;

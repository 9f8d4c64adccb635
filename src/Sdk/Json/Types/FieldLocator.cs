using System;
using System.Reflection;
using System.Reflection.Emit;

namespace Tervin.Quassel.Tools;

/// <summary>Where a field of a record lies in memory. Fixed fields (constants and static read-only ones) lie nowhere.</summary>
delegate ref byte FieldLocator<T>(ref T record, int field);

static class FieldLocator
{
    /// <summary>Compiles one small method for all fields of a type: reaching them takes neither reflection nor boxes.</summary>
    public static FieldLocator<T> For<T>(FieldInfo[] fields)
    {
        var parameters = new[] { typeof(T).MakeByRefType(), typeof(int) };
        var method = new DynamicMethod($"Locate {typeof(T)}", typeof(byte).MakeByRefType(), parameters, typeof(T).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        var labels = Array.ConvertAll(fields, _ => code.DefineLabel());
        code.Emit(OpCodes.Ldarg_1);
        code.Emit(OpCodes.Switch, labels);
        code.Emit(OpCodes.Ldnull);
        code.Emit(OpCodes.Throw);
        for (var i = 0; i < fields.Length; i++)
        {
            code.MarkLabel(labels[i]);
            if (IsFixed(fields[i]))
            {
                code.Emit(OpCodes.Ldc_I4_0);
                code.Emit(OpCodes.Conv_U);
            }
            else if (fields[i].IsStatic)
            {
                code.Emit(OpCodes.Ldsflda, fields[i]);
            }
            else
            {
                code.Emit(OpCodes.Ldarg_0);
                if (!typeof(T).IsValueType)
                    code.Emit(OpCodes.Ldind_Ref);
                code.Emit(OpCodes.Ldflda, fields[i]);
            }
            code.Emit(OpCodes.Ret);
        }
        return method.CreateDelegate<FieldLocator<T>>();
    }

    public static bool IsFixed(FieldInfo field) => field.IsLiteral || field is { IsStatic: true, IsInitOnly: true };
}

/*
 * Compiles a vertex and a fragment shader from embedded resources, links them, and sets their
 * uniforms by name. The constructor throws with OpenGL's log if either step fails, so a
 * constructed program is ready for Use. The Set methods act on the program in use, and find their
 * locations through a cache.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Billable.Engine.Desktop.Rendering;

/// <summary>A linked pair of the embedded shaders. Setting a uniform needs the program to be in use.</summary>
internal sealed class ShaderProgram : IDisposable
{
    private const string Plain = "PLAIN";

    private readonly GL _gl;
    private readonly uint _handle;
    /// <summary>
    /// Names the program does not have are kept too, as -1, which OpenGL ignores when a value is
    /// set.
    /// </summary>
    private readonly Dictionary<string, int> _uniforms = [];

    /// <param name="symbol">Defined for the shaders, to choose between their variants.</param>
    public ShaderProgram(GL gl, string name, string symbol = Plain)
        : this(gl, $"{name}.vert", $"{name}.frag", "", symbol) { }

    /// <param name="appendix">Source that completes the fragment shader.</param>
    public ShaderProgram(GL gl, string vertexFile, string fragmentFile, string appendix, string symbol = Plain)
    {
        _gl = gl;
        _handle = gl.CreateProgram();
        Attach(ShaderType.VertexShader, vertexFile, symbol, "");
        Attach(ShaderType.FragmentShader, fragmentFile, symbol, appendix);
        gl.LinkProgram(_handle);
        if (gl.GetProgram(_handle, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"{fragmentFile} does not link: {gl.GetProgramInfoLog(_handle)}");
    }

    public void Use() => _gl.UseProgram(_handle);

    public void Set(string name, float value) => _gl.Uniform1(Locate(name), value);

    public void Set(string name, Vector3 value) => _gl.Uniform3(Locate(name), value);

    /// <summary>
    /// Only the colour goes up; alpha is left out.
    /// </summary>
    public void Set(string name, Rgba value) => _gl.Uniform3(Locate(name), value.R, value.G, value.B);

    /// <summary>
    /// The rows go up untransposed and OpenGL reads them as columns, so a shader has to multiply
    /// with the matrix on the left and the vector on the right.
    /// </summary>
    public unsafe void Set(string name, Matrix4x4 value) => _gl.UniformMatrix4(Locate(name), 1, false, &value.M11);

    public void Dispose() => _gl.DeleteProgram(_handle);

    private int Locate(string name)
    {
        if (!_uniforms.TryGetValue(name, out var location))
        {
            location = _gl.GetUniformLocation(_handle, name);
            _uniforms[name] = location;
        }

        return location;
    }

    private void Attach(ShaderType type, string file, string symbol, string appendix)
    {
        using var source = new StreamReader(typeof(ShaderProgram).Assembly.GetManifestResourceStream(file)!);
        var shader = _gl.CreateShader(type);
        // The version directive must stay ahead of the definition, so the file's first line is
        // split off. The line directive then makes compile errors count lines as the file does.
        _gl.ShaderSource(shader, $"{source.ReadLine()}\n#define {symbol}\n#line 2\n{source.ReadToEnd()}{appendix}");
        _gl.CompileShader(shader);
        if (_gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"{file} does not compile: {_gl.GetShaderInfoLog(shader)}");
        _gl.AttachShader(_handle, shader);
        // Only marks the shader for deletion; it lives on while it is attached to the program.
        _gl.DeleteShader(shader);
    }
}

#pragma once

#include <filesystem>
#include <set>
#include <string>

class Json;
class Pictures;

/// Compiles layouts (x.ccbi.json, x.ccb.json) for the game. Beside what the compilers know, a layout may say:
///
///     "look": "button go"     on anything with a picture and a size: the picture is drawn for it, see Shapes.h
///     "kind": "window"        the common frame of the game's windows; LayoutSketch.h tells the rest
///
/// All functions throw ContentProblem, with the file and line, for a layout that is wrong or names a picture that
/// nobody has.
class Layouts
{
public:
    /// The pictures must have read all lists.
    explicit Layouts(const Pictures& pictures) : m_pictures(pictures) {}

    /// Writes FOLDER/NAME, where the folder is one that the game searches: (source, app / "layouts", "barn.ccbi"). The
    /// layout of an item may also show the frames of the item's own sheet.
    void compile(const std::filesystem::path& source, const std::filesystem::path& folder,
                 const std::filesystem::path& name, const std::set<std::string>& ownFrames = {}) const;

    /// The same for a layout that the build itself makes.
    void compile(const Json& layout, const std::filesystem::path& folder, const std::filesystem::path& name,
                 const std::set<std::string>& ownFrames = {}) const;

private:
    const Pictures& m_pictures;
};

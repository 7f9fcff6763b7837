#pragma once

#include <filesystem>
#include <set>
#include <string>

class Pictures;

/// Compiles layouts (x.ccbi.json, x.ccb.json) for the game.
///
/// All functions throw std::runtime_error with the file, and the line where it is known, for a layout that is wrong or
/// names a picture that nobody has.
class Layouts
{
public:
    /// The pictures must have read all lists.
    explicit Layouts(const Pictures& pictures) : m_pictures(pictures) {}

    /// Writes FOLDER/x.ccbi or x.ccb. The layout of an item may also show the frames of the item's own sheet.
    void compile(const std::filesystem::path& source, const std::filesystem::path& folder,
                 const std::set<std::string>& ownFrames = {}) const;

    /// The same for a layout that is made, not read: `target` is the compiled file, `origin` names it in messages.
    void compileText(const std::string& json, const std::string& origin, const std::filesystem::path& target,
                     const std::set<std::string>& ownFrames = {}) const;

private:
    const Pictures& m_pictures;
};

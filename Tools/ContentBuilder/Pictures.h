#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <string_view>
#include <vector>

/// A picture's name and its look, "60x50 emoji 🪙": the size and what the kit of shapes draws in it (see Shapes.h).
struct Picture
{
    std::string name;
    std::string look;
};

/// The pictures of the sample farm. Features list theirs in pictures.txt, and any other can be drawn by its look.
///
/// All functions throw std::runtime_error for what can't be drawn or written, with the file and line where there is
/// one.
class Pictures
{
public:
    /// Drawn pictures are kept in the folder `drawn`, so that the next build only copies them.
    explicit Pictures(std::filesystem::path drawn);

    /// Takes a feature's list over. A name given twice is refused, whatever lists it stands in.
    void read(const std::filesystem::path& list);

    /// Whether a list has the picture: a frame by its name, a single picture by its path ("roads/1008_base.png") too.
    bool has(const std::string& name) const { return m_places.contains(name); }

    /// Writes the sheets and single pictures of all lists into the app's folder.
    void write(const std::filesystem::path& app) const;

    /// Writes pictures as the frames of a sheet, FOLDER/NAME.plist with its .png, as an item's package holds one.
    void writeSheet(const std::filesystem::path& plist, const std::vector<Picture>& frames) const;

    /// Writes one picture as a PNG.
    void writePicture(const std::filesystem::path& png, std::string_view look) const;

private:
    std::filesystem::path m_drawn;
    std::map<std::string, std::string> m_places;          ///< name -> file and line
    std::map<std::string, std::vector<Picture>> m_sheets; ///< path below the app's folder, without extension
    std::map<std::string, std::string> m_singles;         ///< path below the app's folder -> look
};

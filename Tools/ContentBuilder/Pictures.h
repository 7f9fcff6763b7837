#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <vector>

/// A picture's name and its look, "60x50 emoji 🪙": the size and what the kit of shapes draws in it (see Shapes.h).
struct Picture
{
    std::string name;
    std::string look;
    std::string origin = ""; ///< file and line, for messages
};

/// The pictures of the sample farm. Features list theirs in pictures.txt, and any other can be drawn by its look:
///
///     [general]                              a sheet: images/general.plist, with the frames that follow
///     icon_coins.png  60x60  emoji 🪙
///     [localItemResources/roads/]            a folder, with pictures of their own
///     1008_base.png   30x14  ground sand
///
/// Features may add to the same sheet. Sheets and folders lie in "images" unless they begin with "localItemResources".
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

    /// Whether a list has the picture: a frame by its name, one of its own by its path too ("roads/1008_base.png").
    bool has(const std::string& name) const { return m_origins.contains(name); }

    /// Writes the sheets and single pictures of all lists into the app's folder.
    void write(const std::filesystem::path& app) const;

    /// Writes pictures as the frames of a sheet, FOLDER/NAME.plist and NAME.png, as an item's package holds one.
    void writeSheet(const std::filesystem::path& plist, const std::vector<Picture>& frames) const;

    /// Writes one picture as a PNG.
    void writePicture(const std::filesystem::path& png, const std::string& look) const;

private:
    void add(const std::string& place, const Picture& picture);

    std::filesystem::path m_drawn;
    std::map<std::string, std::string> m_origins;         ///< by name
    std::map<std::string, std::vector<Picture>> m_places; ///< by the sheet, or the folder with its "/"
};

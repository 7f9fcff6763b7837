#pragma once

#include "Tools/ContentBuilder/Shapes.h"

#include <filesystem>
#include <map>
#include <string>
#include <vector>

/// A picture's name and its look, "60x50 emoji 🪙": the size and what the kit of shapes draws in it (see Shapes.h).
struct Picture
{
    std::string name;
    std::string look;
    std::string origin;     ///< file and line, for messages
    bool hasSlices = false; ///< see SheetFrame
};

/// The pictures of the sample farm. Features list theirs in pictures.txt, and any other can be drawn by its look:
///
///     [general]                              a sheet: images/general.plist, with the frames that follow
///     icon_coins.png  60x60  emoji 🪙
///     [localItemResources/roads/]            a folder, with pictures of their own
///     1008_base.png   30x14  ground sand
///
/// Large sheets ship compressed, which takes a third of the memory. Single pictures do when their names end with
/// ".pkmz" or, without holes, ".etc.ccz".
///
/// Features may add to the same sheet. Sheets and folders lie in "images" unless they begin with "localItemResources"
/// or "skeletons".
///
/// All functions throw std::runtime_error for what can't be drawn or written, with the file and line where there is
/// one.
class Pictures
{
public:
    /// Drawn pictures are kept in the folder `drawn`, so that the next build only copies them. What no build has used
    /// for a week goes.
    explicit Pictures(std::filesystem::path drawn);

    /// An SVG file is one more shape of the kit, by its name. One with data-emoji="🪙" is drawn wherever that emoji
    /// stands. All must be known before the first list.
    void addShape(const std::filesystem::path& svg);

    /// Takes a feature's list over. Two frames of one name are refused, whatever lists they stand in, and so are two
    /// files.
    void read(const std::filesystem::path& list);

    /// Whether a list has the picture, as a frame or as a file ("roads/1008_base.png").
    bool has(const std::string& name) const { return m_frames.contains(name) || hasFile(name); }
    bool hasFile(const std::string& name) const { return m_files.contains(name); }

    /// Writes the sheets and single pictures of all lists into the app's folder.
    void write(const std::filesystem::path& app) const;

    /// Writes pictures as the frames of a sheet, FOLDER/NAME.plist and NAME.png, as an item's package holds one.
    void writeSheet(const std::filesystem::path& plist, const std::vector<Picture>& frames) const;

    /// Writes one picture, in the form that its name ends with. The origin is the file and line where its look stands,
    /// for messages.
    void writePicture(const std::filesystem::path& file, const std::string& look, const std::string& origin) const;

private:
    void add(const std::string& place, const Picture& picture);
    Drawing draw(const Picture& picture) const;

    std::filesystem::path m_drawn;
    std::map<std::string, std::string> m_frames;          ///< name -> where it is listed
    std::map<std::string, std::string> m_shapes;          ///< name -> SVG
    std::map<std::string, std::string> m_files;           ///< path -> where it is listed
    std::map<std::string, std::vector<Picture>> m_places; ///< by the sheet, or the folder with its "/"
};

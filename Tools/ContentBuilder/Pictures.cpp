/*
 * Gathers lists of pictures, then draws them into the app's folder as sheets or single files.
 * addShape() and read() fill the maps, and write() walks m_places, where each place holds its
 * pictures in the order of the lists. What is drawn goes through keep(), which names a file by the
 * digest of its drawing, so an unchanged picture is copied from the folder of an earlier build.
 */
#include "Tools/ContentBuilder/Pictures.h"

#include "Tools/ContentBuilder/FileTools.h"
#include "Tools/ContentBuilder/Sheets.h"

#include <chrono>
#include <iomanip>
#include <sstream>
#include <stdexcept>

namespace fs = std::filesystem;

namespace
{
constexpr std::string_view itemResources = "localItemResources/";
constexpr std::string_view skeletons = "skeletons/";
/// Another one makes all pictures anew, as must be when the same SVG gives other pixels or sheets.
constexpr const char* edition = "5";

/// Takes what an earlier build drew, or draws it now.
template <class Draw> std::string keep(const fs::path& file, const Draw& draw)
{
    if (!fs::exists(file))
    {
        // Drawing into a ".part" file and renaming it last means that a build which stops halfway
        // leaves nothing under the final name, where the next one would take it for finished.
        const fs::path unfinished = file.string() + ".part";
        fs::remove(unfinished);
        writeFile(unfinished, draw());
        fs::rename(unfinished, file);
    }
    // The new time marks the file as used. Without it the constructor would remove a picture a
    // week after it was drawn, even if each build needs it.
    fs::last_write_time(file, fs::file_time_type::clock::now());
    return readFile(file);
}
}

Pictures::Pictures(fs::path drawn) : m_drawn(std::move(drawn))
{
    constexpr std::chrono::hours longest(24 * 7);
    const auto now = fs::file_time_type::clock::now();
    fs::create_directories(m_drawn);
    for (const auto& file : fs::directory_iterator(m_drawn))
        if (now - file.last_write_time() > longest)
            fs::remove(file);
}

void Pictures::addShape(const fs::path& svg)
{
    const std::string drawing = readFile(svg);
    std::vector<std::string> names = {svg.stem()};
    constexpr std::string_view mark = "data-emoji=\"";
    // The emoji is what stands between the mark and the next quote. It becomes a second name for
    // the same drawing, beside the file's stem, and both must be new.
    if (const size_t at = drawing.find(mark); at != drawing.npos)
        names.push_back(drawing.substr(at + mark.size(), drawing.find('"', at + mark.size()) - at - mark.size()));
    for (const std::string& name : names)
        if (!m_shapes.emplace(name, drawing).second)
            throw std::runtime_error(svg.string() + ": another file is the shape " + name);
}

void Pictures::read(const fs::path& list)
{
    std::istringstream lines(readFile(list));
    std::string line;
    // The place starts out empty for each list, so a list can't go on with the sheet of the one
    // read before it.
    std::string place;
    for (int number = 1; std::getline(lines, line); ++number)
    {
        const std::string origin = list.string() + ":" + std::to_string(number);
        std::istringstream words(line);
        std::string name;
        std::string look;
        // Blank lines fail to give a word and are skipped like those with "#". A name with spaces
        // can stand in quotes.
        if (!(words >> std::quoted(name)) || name[0] == '#')
            continue;
        std::getline(words >> std::ws, look);
        if (name[0] != '[')
            add(place, {name, look, origin});
        else if (name.size() > 2 && name.back() == ']' && look.empty())
            m_places[place = name.substr(1, name.size() - 2)];
        else
            throw std::runtime_error(origin + ": a sheet or folder stands as [name]");
    }
}

/// A picture knows its place in a list, so that whoever meets an error there can tell it.
Drawing Pictures::draw(const Picture& picture) const
{
    try
    {
        Drawing drawing = drawLook(picture.look, m_shapes);
        drawing.origin = picture.origin;
        return drawing;
    }
    catch (const std::exception& problem)
    {
        throw std::runtime_error(picture.origin + ": " + problem.what());
    }
}

void Pictures::add(const std::string& place, const Picture& picture)
{
    if (place.empty())
        throw std::runtime_error(picture.origin + ": no sheet or folder is named above");
    const bool isFile = place.back() == '/';
    const std::string folder = place.starts_with(itemResources) ? place.substr(itemResources.size()) : place;
    // "1008_base.png" in "localItemResources/roads/" is known as "roads/1008_base.png", the form
    // that hasFile() expects. Normalizing lets two spellings of one path collide. Frames go by
    // their bare name, so they must differ across all sheets.
    const std::string name = isFile ? fs::path(folder + picture.name).lexically_normal().string() : picture.name;
    const auto [known, isNew] = (isFile ? m_files : m_frames).try_emplace(name, picture.origin);
    if (!isNew)
        throw std::runtime_error(picture.origin + ": " + name + " stands in " + known->second + " too");
    // The place is kept whole here, since write() needs its beginning to choose the folder.
    m_places[place].push_back(picture);
}

void Pictures::write(const fs::path& app) const
{
    for (const auto& [place, pictures] : m_places)
    {
        const bool liesApart = place.starts_with(itemResources) || place.starts_with(skeletons);
        const fs::path path = (liesApart ? app : app / "images") / place;
        if (place.back() != '/')
        {
            writeSheet(path.string() + ".plist", pictures);
            continue;
        }
        for (const Picture& picture : pictures)
            writePicture(path / picture.name, picture.look, picture.origin);
    }
}

void Pictures::writeSheet(const fs::path& plist, const std::vector<Picture>& frames) const
{
    std::vector<SheetFrame> drawings;
    std::string all = "with repeated rims";
    int pixels = 0;
    for (const Picture& frame : frames)
    {
        drawings.push_back({frame.name, draw(frame), frame.hasSlices});
        const Drawing& drawing = drawings.back().drawing;
        pixels += drawing.width * drawing.height;
        // Names and slices count along with the drawings: a renamed frame must give another key,
        // or an old list with the old name would be taken.
        all += frame.name + (frame.hasSlices ? " in slices" : "") + drawing.svg;
    }

    // A compressed sheet takes two of the four textures of a draw call, and can't go into the game's runtime atlas: a
    // lower limit saves memory and costs draw calls.
    constexpr int largestPlain = 50000;
    // Five frames of 100x100 make 50000 pixels and stay a PNG; a sixth makes 60000, and the sheet
    // is compressed.
    const bool isCompressed = pixels > largestPlain;
    const std::string key = digestOf(all + edition);
    Sheet sheet;
    const auto drawOnce = [&]() -> const Sheet&
    {
        // Picture and list come from one drawing. It is made when the first of the two isn't kept
        // yet, and not at all when both are; an empty picture means that it is still to be done.
        if (sheet.picture.empty())
            sheet = drawSheet(drawings, isCompressed);
        return sheet;
    };
    const char* const extension = isCompressed ? ".pkmz" : ".png";
    fs::path picture = plist;
    writeFile(picture.replace_extension(extension),
              keep(m_drawn / (key + extension), [&] { return drawOnce().picture; }));
    writeFile(plist, keep(m_drawn / (key + ".plist"), [&] { return drawOnce().list; }));
}

void Pictures::writePicture(const fs::path& file, const std::string& look, const std::string& origin) const
{
    const Drawing drawing = draw({file.filename(), look, origin});
    const fs::path extension = file.extension();
    const bool isCompressed = extension == ".pkmz" || extension == ".ccz"; // and others are PNGs, whatever their name
    // The key leaves out the file's name, so equal drawings share one kept file. The extension
    // keeps compressed forms apart from the PNG of the same drawing; "a.etc.ccz" counts as ".ccz".
    writeFile(file, keep(m_drawn / (digestOf(drawing.svg + edition) + (isCompressed ? extension.string() : ".png")),
                         [&] { return isCompressed ? drawCompressed(drawing) : drawPicture(drawing); }));
}

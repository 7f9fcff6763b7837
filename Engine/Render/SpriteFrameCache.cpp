/*
 * Turns property lists into sprite frames and keeps these in a map by name. addFrames reads a list
 * into a SheetFile, then tries addPacked and, if that fails, addPlain; both put their frames into
 * the map through store. Forgetting a sheet empties its entries but keeps their names and the
 * sheet's record, from which frame can repeat the loading. Entries and sheets are tied by the full
 * path, and isComplete tells addFrames whether there is anything to read again.
 */
#include "Engine/Render/SpriteFrameCache.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/Files.h"
#include "Engine/Files/PropertyList.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Render/TextureExtension.h"

#include <cstdlib>

namespace engine
{
namespace
{
std::string textOf(const Dictionary& dictionary, const char* key)
{
    // A value of another type gives null in the cast and so counts as missing.
    const auto* text = dynamic_cast<String*>(dictionary.objectForKey(key));
    return text ? text->text() : "";
}

/// Reads "1, 2, 3" into exactly so many numbers.
template <int count> bool readNumbers(const std::string& text, float (&numbers)[count])
{
    const char* at = text.c_str();
    for (float& number : numbers)
    {
        char* end = nullptr;
        number = std::strtof(at, &end);
        // Written as a negation so that NaN fails, too, for which both comparisons are false.
        if (end == at || !(number > -1e6f && number < 1e6f))
            return false;
        // Steps over one comma; strtof skips blanks by itself. What remains after the last number
        // makes the result false, so "1, 2, 3" doesn't pass for two numbers.
        at = end + (*end == ',');
    }
    return *at == '\0';
}

bool readFrame(const Dictionary& entry, SheetFile::Frame& frame)
{
    float rect[4];
    float offset[2];
    float size[2];
    if (!readNumbers(textOf(entry, "frame"), rect) || !readNumbers(textOf(entry, "offset"), offset) ||
        !readNumbers(textOf(entry, "sourceSize"), size))
        return false;
    frame.rect = {rect[0], rect[1], rect[2], rect[3]};
    frame.offset = {offset[0], offset[1]};
    frame.untrimmedSize = {size[0], size[1]};
    // Unlike the three above it may be missing, which means upright.
    const auto* rotated = dynamic_cast<String*>(entry.objectForKey("rotated"));
    frame.rotated = rotated && rotated->toBool();
    return true;
}

bool fitsInto(const SheetFile::Frame& frame, const Size& picture)
{
    const Size& size = frame.rect.size;
    // The rectangle has the upright size, so a turned frame of 30 x 50 covers 50 x 30 in the
    // picture.
    const Size stored = frame.rotated ? Size(size.height, size.width) : size;
    return frame.rect.minX() >= 0 && frame.rect.minY() >= 0 && stored.width >= 0 && stored.height >= 0 &&
           frame.rect.minX() + stored.width <= picture.width && frame.rect.minY() + stored.height <= picture.height;
}

std::string pictureOf(const std::string& plist)
{
    const size_t dot = plist.rfind('.');
    const size_t slash = plist.rfind('/');
    // A dot counts only behind the last slash: "ui/sheet.plist" gives "ui/sheet.png", and
    // "v1.2/sheet" gives "v1.2/sheet.png".
    const bool hasExtension = dot != std::string::npos && (slash == std::string::npos || dot > slash);
    return plist.substr(0, hasExtension ? dot : plist.size()) + ".png";
}

/// False, with a log line, when a frame is unreadable: half a sheet helps nobody.
bool readSheet(const Dictionary& list, SheetFile& sheet)
{
    const auto* frames = dynamic_cast<Dictionary*>(list.objectForKey("frames"));
    if (!frames)
    {
        logLine(LogLevel::Error, "Sprite", "no frames in %s", sheet.path.c_str());
        return false;
    }
    for (const auto& [name, value] : *frames)
    {
        const auto* entry = dynamic_cast<Dictionary*>(value.get());
        SheetFile::Frame frame;
        frame.name = name;
        if (!entry || !readFrame(*entry, frame))
        {
            logLine(LogLevel::Error, "Sprite", "unreadable frame %s in %s", name.c_str(), sheet.path.c_str());
            return false;
        }
        // Nothing is in the cache yet. If a later frame is unreadable, addFrames drops the whole
        // file and earlier entries stay untouched.
        sheet.frames.push_back(frame);
    }
    return true;
}
}

SpriteFrameCache* SpriteFrameCache::instance()
{
    static SpriteFrameCache* const cache = new SpriteFrameCache;
    return cache;
}

void SpriteFrameCache::addFrames(const std::string& plist, const std::string& picture)
{
    const std::string path = Files::fullPath(plist);
    Sheet* known = findSheet(path);
    if (known && known->isComplete)
        return;

    const Dictionary* list = readPropertyList(path);
    SheetFile file;
    file.path = path;
    file.picture = picture.empty() ? pictureOf(plist) : picture;
    // addPlain is the fallback when the extension doesn't want the sheet or can't place it. After
    // a failure no sheet is recorded or marked complete, so the next call tries again.
    if (!list || !readSheet(*list, file) || (!addPacked(file) && !addPlain(file)))
        return;

    // A forgotten sheet still has its record and is only marked. A new one keeps list and picture
    // as they were asked for, so that frame can make the same call later.
    if (known)
        known->isComplete = true;
    else
        m_sheets.push_back({plist, picture, path, true});
}

/// Frames on a texture that the game packs by itself.
bool SpriteFrameCache::addPacked(const SheetFile& file)
{
    TextureExtension& extension = TextureCache::instance()->extension();
    if (!extension.wantsSheet(file.picture))
        return false;
    const AutoreleasePool pool; // the picture is large
    const Ref<Image> image = TextureCache::instance()->loadImage(file.picture);
    std::vector<TexturePart> parts;
    // Parts and frames are matched by index, so their numbers must agree before anything is
    // stored.
    if (!image || !extension.insertSheet(file, *image, parts) || parts.size() != file.frames.size())
        return false;
    for (size_t i = 0; i < parts.size(); ++i)
    {
        const SheetFile::Frame& frame = file.frames[i];
        // Place and rotation come from the packed texture, while offset and untrimmed size don't
        // depend on it and stay those of the sheet.
        store(
            frame.name, file.path,
            SpriteFrame::create(parts[i].texture, parts[i].rect, parts[i].rotated, frame.offset, frame.untrimmedSize));
    }
    return true;
}

bool SpriteFrameCache::addPlain(const SheetFile& file)
{
    const Ref<Texture> texture = TextureCache::instance()->load(file.picture);
    if (!texture)
        return false;
    // Measured on the loaded texture, in pixels like the frames. A frame that reaches beyond it is
    // left out and counted, and the rest of the sheet is still used.
    const Size size(texture->getPixelsWide(), texture->getPixelsHigh());
    int outside = 0;
    for (const SheetFile::Frame& frame : file.frames)
    {
        if (fitsInto(frame, size))
            store(frame.name, file.path,
                  SpriteFrame::create(texture, frame.rect, frame.rotated, frame.offset, frame.untrimmedSize));
        else
            ++outside;
    }
    if (outside)
        logLine(LogLevel::Error, "Sprite", "%d frames of %s lie outside its picture", outside, file.path.c_str());
    return true;
}

void SpriteFrameCache::store(const std::string& name, const std::string& sheet, SpriteFrame* frame)
{
    // A null frame leaves an earlier entry alone. Otherwise the latest sheet takes over the name,
    // and forgetting the former one no longer touches it.
    if (frame)
        m_frames[name] = {frame, sheet};
}

void SpriteFrameCache::addFrame(SpriteFrame* frame, const std::string& name)
{
    store(name, "", frame);
}

SpriteFrame* SpriteFrameCache::frame(const std::string& name)
{
    const auto found = m_frames.find(name);
    if (found == m_frames.end())
        return nullptr;
    // The name is known but its frame was forgotten, so the sheet is read again. findSheet finds a
    // record here: only frames of recorded sheets are emptied, and removeAll clears both
    // containers.
    if (!found->second.frame)
    {
        // A copy, because addFrames takes its strings by reference and may add to m_sheets, which
        // can move the records.
        const Sheet sheet = *findSheet(found->second.sheet);
        addFrames(sheet.name, sheet.picture);
    }
    // The iterator is still good: inserting into a std::map leaves others valid, and store assigns
    // to the existing entry.
    if (SpriteFrame* const frame = found->second.frame)
        return frame;
    m_frames.erase(found); // the sheet has gone, or no longer has it
    return nullptr;
}

SpriteFrameCache::Sheet* SpriteFrameCache::findSheet(const std::string& path)
{
    for (Sheet& sheet : m_sheets)
        if (sheet.path == path)
            return &sheet;
    return nullptr;
}

void SpriteFrameCache::forget(Sheet& sheet)
{
    sheet.isComplete = false;
    // The entries stay with a null frame, since frame tells a forgotten name from an unknown one
    // by them.
    for (auto& [name, entry] : m_frames)
        if (entry.sheet == sheet.path)
            entry.frame = nullptr;
}

void SpriteFrameCache::removeFrames(const std::string& plist)
{
    const std::string path = Files::fullPath(plist);
    // By name too: the file may have moved since, or a newer one lies before it.
    for (Sheet& sheet : m_sheets)
        if (sheet.path == path || sheet.name == plist)
            forget(sheet);
}

void SpriteFrameCache::removeFramesOfAll()
{
    for (Sheet& sheet : m_sheets)
        forget(sheet);
}

void SpriteFrameCache::removeUnused()
{
    TextureExtension& extension = TextureCache::instance()->extension();
    for (auto& [name, entry] : m_frames)
    {
        Sheet* const sheet = findSheet(entry.sheet);
        // A count of 1 is the map's own reference. Frames without a sheet stay because they
        // couldn't be read again, and so do those of sheets that the extension owns.
        if (!sheet || !entry.frame || entry.frame->getRetainCount() > 1 || extension.ownsSheet(entry.sheet))
            continue;
        entry.frame = nullptr;
        // One missing frame is enough to have the whole sheet read again. That also replaces
        // entries still in use, whose holders keep the old objects.
        sheet->isComplete = false;
    }
}

void SpriteFrameCache::removeAll()
{
    // With names and records both gone, frame returns null for the old names until their sheets
    // are added again.
    m_frames.clear();
    m_sheets.clear();
}
}

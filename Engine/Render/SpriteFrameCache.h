#pragma once

#include "Engine/Base/Object.h"

#include <map>
#include <string>
#include <vector>

namespace engine
{

class SpriteFrame;
struct SheetFile;

/// The frames of all loaded sheets, by name.
///
/// A sheet is a property list with a dictionary "frames": name -> "frame" ("x, y, width, height"), "rotated" (boolean),
/// "offset" ("x, y") and "sourceSize" ("width, height"), all in pixels of the picture.
///
/// Forgetting a sheet only gives its memory back: whoever still asks for one of its frames has the sheet read again.
class SpriteFrameCache
{
public:
    static SpriteFrameCache* instance();

    /// Loads a sheet. Without a picture it is the list's name with ".png". Loading twice does nothing.
    void addFrames(const std::string& plist, const std::string& picture = "");
    void addFrame(SpriteFrame* frame, const std::string& name);

    /// Null for an unknown name, without a log line: callers probe.
    SpriteFrame* frame(const std::string& name);

    /// Forgets the frames of a sheet. What is on screen keeps its own.
    void removeFrames(const std::string& plist);
    /// Forgets the frames that nobody else holds.
    void removeUnused();
    /// Forgets the frames of all sheets, such as before their pictures are read in another depth of colour.
    void removeFramesOfAll();
    /// Forgets the sheets, too.
    void removeAll();

private:
    struct Entry
    {
        Ref<SpriteFrame> frame; ///< null once forgotten
        std::string sheet;      ///< path; "" for a frame added by hand
    };
    struct Sheet
    {
        std::string name;    ///< as asked for
        std::string picture; ///< as asked for; "" for the list's own
        std::string path;
        bool isComplete; ///< false once frames were forgotten
    };

    SpriteFrameCache() = default;

    Sheet* findSheet(const std::string& path);
    void forget(Sheet& sheet);
    bool addPacked(const SheetFile& file);
    bool addPlain(const SheetFile& file);
    void store(const std::string& name, const std::string& sheet, SpriteFrame* frame);

    std::map<std::string, Entry> m_frames;
    std::vector<Sheet> m_sheets;
};

}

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
class SpriteFrameCache
{
public:
    static SpriteFrameCache* instance();

    /// Loads a sheet. Without a picture it is the list's name with ".png". Loading twice does nothing.
    void addFrames(const std::string& plist, const std::string& picture = "");
    void addFrame(SpriteFrame* frame, const std::string& name);

    /// Null for an unknown name, without a log line: callers probe.
    SpriteFrame* frame(const std::string& name) const;

    /// Forgets the frames of a sheet. What is on screen keeps its own.
    void removeFrames(const std::string& plist);
    /// Forgets the frames that nobody else holds.
    void removeUnused();
    void removeAll();

private:
    struct Entry
    {
        Ref<SpriteFrame> frame;
        std::string sheet; ///< path; "" for a frame added by hand
    };
    struct Sheet
    {
        std::string name; ///< as asked for
        std::string path;
        bool isComplete; ///< false once unused frames were dropped
    };

    SpriteFrameCache() = default;

    Sheet* findSheet(const std::string& path);
    bool addPacked(const SheetFile& file);
    bool addPlain(const SheetFile& file);
    void store(const std::string& name, const std::string& sheet, SpriteFrame* frame);

    std::map<std::string, Entry> m_frames;
    std::vector<Sheet> m_sheets;
};

}

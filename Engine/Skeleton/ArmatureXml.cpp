/*
 * Turns two kinds of XML file into engine objects: a skeleton with its armatures, slots and
 * animations, and an atlas that maps region names to rectangles in one picture. The two readers at
 * the end load and check the document first, then the small helpers above them convert it node by
 * node. Times in frames become seconds on the way, by the one frame rate of the skeleton file.
 * Reading slots also fills a table of pivots that all armatures of the skeleton share.
 */
#include "Engine/Skeleton/ArmatureXml.h"

#include "Engine/Files/Files.h"
#include "Engine/Render/Texture.h"
#include "Engine/Skeleton/ArmatureData.h"

#include <pugixml.hpp>

#include <algorithm>

namespace engine
{

namespace
{

// Attributes that are absent give a neutral transform: position and skew 0, scale 1.
ArmatureTransform readTransform(const pugi::xml_node& xml)
{
    return {{xml.attribute("x").as_float(), xml.attribute("y").as_float()},
            {xml.attribute("skewX").as_float(), xml.attribute("skewY").as_float()},
            {xml.attribute("scaleX").as_float(1), xml.attribute("scaleY").as_float(1)}};
}

// Besides answering the slot, this writes the pivot of each display into the skeleton. The table
// goes by display name alone, so when two slots name the same display, the one read last decides
// its pivot there.
ArmatureSlotData readSlot(const pugi::xml_node& xml, ArmatureSkeleton& skeleton)
{
    ArmatureSlotData slot;
    slot.name = xml.attribute("name").as_string();
    slot.bone = xml.attribute("bone").as_string();
    slot.zOrder = xml.attribute("zOrder").as_float();
    for (const pugi::xml_node& child : xml.children("display"))
    {
        ArmatureDisplayData display;
        display.name = child.attribute("name").as_string();
        // as_string() answers a char pointer; the std::string makes this compare the text and not
        // the addresses.
        display.isArmature = child.attribute("type").as_string() == std::string("armature");
        display.transform = readTransform(child);
        display.pivot = {child.attribute("pivotX").as_float(), child.attribute("pivotY").as_float()};
        skeleton.pivots[display.name] = display.pivot;
        slot.displays.push_back(std::move(display));
    }
    return slot;
}

// The file gives only durations, so each frame starts where those before it end. At 24 frames a
// second, durations of 12 and 6 become 0.5 s and 0.25 s, with starts at 0 and 0.5. The caller must
// pass a rate above 0.
std::vector<ArmatureFrame> readFrames(const pugi::xml_node& xml, float frameRate)
{
    std::vector<ArmatureFrame> frames;
    float time = 0;
    for (const pugi::xml_node& child : xml.children("frame"))
    {
        ArmatureFrame frame;
        frame.time = time;
        // A negative duration counts as 0, which keeps the start times from ever running
        // backwards.
        frame.duration = std::max(0.f, child.attribute("duration").as_float()) / frameRate;
        frame.visible = child.attribute("visible").as_bool(true);
        frame.tween = child.attribute("tween").as_bool(true);
        frame.easing = child.attribute("easing").as_float();
        frame.turns = child.attribute("turns").as_int();
        frame.display = child.attribute("display").as_int();
        frame.zOrder = child.attribute("zOrder").as_float();
        frame.transform = readTransform(child);
        frame.colorFactor[3] = child.attribute("alpha").as_float(1);
        time += frame.duration;
        frames.push_back(frame);
    }
    return frames;
}

ArmatureAnimationData readAnimation(const pugi::xml_node& xml, float frameRate)
{
    ArmatureAnimationData animation;
    animation.name = xml.attribute("name").as_string();
    // Without the attribute this is 0, which ArmatureNode takes as playing for ever.
    animation.rounds = xml.attribute("rounds").as_int();
    // Already in seconds, unlike the duration below and the times of the cues, so it isn't divided
    // by the frame rate.
    animation.fadeIn = xml.attribute("fadeIn").as_float();
    animation.duration = std::max(0.f, xml.attribute("duration").as_float()) / frameRate;
    for (const pugi::xml_node& event : xml.children("event"))
        animation.cues.push_back(
            {event.attribute("time").as_float() / frameRate, event.attribute("name").as_string(), {}, {}, {}});
    // A second timeline for the same bone replaces the first.
    for (const pugi::xml_node& timeline : xml.children("timeline"))
        animation.frames[timeline.attribute("bone").as_string()] = readFrames(timeline, frameRate);
    return animation;
}

// False when the file can't be read or isn't well-formed XML. load_buffer copies the text, so the
// document stays usable after `bytes` is gone.
bool load(const std::string& path, pugi::xml_document& xml)
{
    std::string bytes;
    return Files::read(Files::fullPath(path), bytes) && xml.load_buffer(bytes.data(), bytes.size());
}

}

ArmatureSkeleton* readArmatureXml(const std::string& path)
{
    pugi::xml_document xml;
    if (!load(path, xml) || !xml.child("skeleton"))
        return nullptr;
    const pugi::xml_node root = xml.child("skeleton");
    // 24 when the file names no rate. The lower limit of 1 keeps the divisions by it from meeting
    // 0.
    const float frameRate = std::max(1.f, root.attribute("frameRate").as_float(24));
    auto* const skeleton = autoreleased(new ArmatureSkeleton);
    skeleton->name = root.attribute("name").as_string();
    for (const pugi::xml_node& child : root.children("armature"))
    {
        ArmatureData armature;
        armature.name = child.attribute("name").as_string();
        for (const pugi::xml_node& bone : child.children("bone"))
            armature.bones.push_back(
                {bone.attribute("name").as_string(), bone.attribute("parent").as_string(), readTransform(bone)});
        for (const pugi::xml_node& slot : child.children("slot"))
            armature.slots.push_back(readSlot(slot, *skeleton));
        for (const pugi::xml_node& animation : child.children("animation"))
            armature.animations.push_back(readAnimation(animation, frameRate));
        skeleton->armatures.push_back(std::move(armature));
    }
    return skeleton;
}

ArmatureAtlas* readArmatureAtlasXml(const std::string& path)
{
    pugi::xml_document xml;
    if (!load(path, xml) || !xml.child("atlas"))
        return nullptr;
    const pugi::xml_node root = xml.child("atlas");
    auto* const atlas = autoreleased(new ArmatureAtlas);
    atlas->name = root.attribute("name").as_string();
    // The picture lies beside the atlas file: "a/b/hero.xml" with picture "hero.png" gives
    // "a/b/hero.png". Without a slash, rfind answers npos, npos + 1 wraps to 0, and the folder is
    // empty.
    atlas->picture = path.substr(0, path.rfind('/') + 1) + root.attribute("picture").as_string();
    // Of two regions with the same name the later one stays.
    for (const pugi::xml_node& region : root.children("region"))
        atlas->regions[region.attribute("name").as_string()] = {
            region.attribute("x").as_float(), region.attribute("y").as_float(), region.attribute("width").as_float(),
            region.attribute("height").as_float()};
    return atlas;
}

}

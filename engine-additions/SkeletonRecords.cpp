/*
 * Turns a tree of skeleton records into one flat run of values and back. Each Load() takes its
 * fields in the very order in which the same type's Save() puts them, and nested records and lists
 * do the same one level down. The labels only serve the log, so a field moved in just one of the
 * two methods isn't noticed by its name. Loading stops at the first field that fails and leaves
 * the record partly filled. Lists are appended to, so load into a fresh record.
 */
#include "engine-additions/SkeletonRecords.h"

#include "Engine/Base/Values.h"
#include "engine-additions/RecordFields.h"

#include <cmath>
#include <cstdlib>
#include <limits>

namespace
{
// Written ahead of everything else and compared as text on loading. A change to the order or type
// of the fields below needs a new value here, or old files would be misread.
constexpr const char* supportedVersion = "2.3";
// Stands in the file for an easing of NaN, in exactly this spelling.
constexpr const char* noEasing = "NaN";

// Reads a count, then that many elements, each made at the end of the list and loaded in place.
// The list grows one by one, so a damaged count reserves nothing in advance. An element that fails
// stays in the list, half read.
template <class T> bool loadList(MSBufWrapper& buffer, std::vector<T>& list, const char* countLabel, const char* label)
{
    uint32_t count = 0;
    if (!loadField(buffer, count, countLabel))
        return false;
    for (; count > 0; --count)
        if (!loadField(buffer, list.emplace_back(), label))
            return false;
    return true;
}
}

MSBufWrapper& TransformRecord::Save(MSBufWrapper& buffer) const
{
    return buffer << x << y << skewX << skewY << scaleX << scaleY;
}

bool TransformRecord::Load(MSBufWrapper& buffer)
{
    return loadField(buffer, x, "x") && loadField(buffer, y, "y") && loadField(buffer, skewX, "skewX") &&
           loadField(buffer, skewY, "skewY") && loadField(buffer, scaleX, "scaleX") &&
           loadField(buffer, scaleY, "scaleY");
}

MSBufWrapper& PivotRecord::Save(MSBufWrapper& buffer) const
{
    return buffer << x << y;
}

bool PivotRecord::Load(MSBufWrapper& buffer)
{
    return loadField(buffer, x, "x") && loadField(buffer, y, "y");
}

MSBufWrapper& ColorTransformRecord::Save(MSBufWrapper& buffer) const
{
    // All four offsets go first, then all four multipliers; the labels in Load() follow the same
    // order.
    for (const auto& part : {offsets, multipliers})
        for (const float value : part)
            buffer << value;
    return buffer;
}

bool ColorTransformRecord::Load(MSBufWrapper& buffer)
{
    constexpr const char* labels[] = {"alphaOffset",     "redOffset",     "greenOffset",     "blueOffset",
                                      "alphaMultiplier", "redMultiplier", "greenMultiplier", "blueMultiplier"};
    // Indexes 0 to 3 go to the offsets and 4 to 7 to the multipliers: i = 5 fills multipliers[1],
    // the redMultiplier.
    for (size_t i = 0; i < std::size(labels); ++i)
        if (!loadField(buffer, i < offsets.size() ? offsets[i] : multipliers[i - offsets.size()], labels[i]))
            return false;
    return true;
}

MSBufWrapper& BoneRecord::Save(MSBufWrapper& buffer) const
{
    return buffer << name << parent << length << scaleMode << fixedRotation << global;
}

bool BoneRecord::Load(MSBufWrapper& buffer)
{
    return loadField(buffer, name, "name") && loadField(buffer, parent, "parent") &&
           loadField(buffer, length, "length") && loadField(buffer, scaleMode, "scaleMode") &&
           loadField(buffer, fixedRotation, "fixedRotation") && loadField(buffer, global, "global");
}

MSBufWrapper& DisplayRecord::Save(MSBufWrapper& buffer) const
{
    return buffer << name << type << transform << pivot;
}

bool DisplayRecord::Load(MSBufWrapper& buffer)
{
    return loadField(buffer, name, "name") && loadField(buffer, type, "type") &&
           loadField(buffer, transform, "transform") && loadField(buffer, pivot, "pivot");
}

MSBufWrapper& SlotRecord::Save(MSBufWrapper& buffer) const
{
    return buffer << name << parent << zOrder << blendMode << HandleContainer(displays);
}

bool SlotRecord::Load(MSBufWrapper& buffer)
{
    return loadField(buffer, name, "name") && loadField(buffer, parent, "parent") &&
           loadField(buffer, zOrder, "zOrder") && loadField(buffer, blendMode, "blendMode") &&
           loadList(buffer, displays, "cnt", "dd");
}

MSBufWrapper& SkinRecord::Save(MSBufWrapper& buffer) const
{
    return buffer << name << HandleContainer(slots);
}

bool SkinRecord::Load(MSBufWrapper& buffer)
{
    return loadField(buffer, name, "name") && loadList(buffer, slots, "cnt", "dd");
}

MSBufWrapper& FrameRecord::Save(MSBufWrapper& buffer) const
{
    return buffer << duration << action << event << sound;
}

bool FrameRecord::Load(MSBufWrapper& buffer)
{
    return loadField(buffer, duration, "duration") && loadField(buffer, action, "action") &&
           loadField(buffer, event, "event") && loadField(buffer, sound, "sound");
}

MSBufWrapper& TransformFrameRecord::Save(MSBufWrapper& buffer) const
{
    // The fields of the base class go first, as Load() expects them.
    FrameRecord::Save(buffer) << visible << tweenEasing << tweenRotate << displayIndex << zOrder << global << pivot
                              << hasColor;
    return hasColor ? buffer << color : buffer;
}

bool TransformFrameRecord::Load(MSBufWrapper& buffer)
{
    // hasColor has to be read before it is tested. When it is false, color keeps its value and
    // nothing more is taken from the buffer; reading it regardless would eat into the next frame.
    return FrameRecord::Load(buffer) && loadField(buffer, visible, "visible") &&
           loadField(buffer, tweenEasing, "tweenEasing") && loadField(buffer, tweenRotate, "tweenRotate") &&
           loadField(buffer, displayIndex, "displayIndex") && loadField(buffer, zOrder, "zOrder") &&
           loadField(buffer, global, "global") && loadField(buffer, pivot, "pivot") &&
           loadField(buffer, hasColor, "hasColor") && (!hasColor || loadField(buffer, color, "color"));
}

MSBufWrapper& TransformTimelineRecord::Save(MSBufWrapper& buffer) const
{
    return buffer << HandleContainer(frames) << scale << offset;
}

bool TransformTimelineRecord::Load(MSBufWrapper& buffer)
{
    return loadList(buffer, frames, "num", "frame") && loadField(buffer, scale, "scale") &&
           loadField(buffer, offset, "offset");
}

MSBufWrapper& AnimationRecord::Save(MSBufWrapper& buffer) const
{
    // The easing goes out as text, so that NaN has one fixed form in the file.
    return buffer << name << loop << fadeInTime << duration << scale
                  << (std::isnan(tweenEasing) ? noEasing : engine::toText(tweenEasing)) << HandleContainer(frames)
                  << HandleContainer(timelines);
}

bool AnimationRecord::Load(MSBufWrapper& buffer)
{
    std::string easing;
    uint32_t count = 0;
    if (!loadField(buffer, name, "name") || !loadField(buffer, loop, "loop") || !loadField(buffer, fadeInTime, "fit") ||
        !loadField(buffer, duration, "duration") || !loadField(buffer, scale, "scale") ||
        !loadField(buffer, easing, "tmp") || !loadList(buffer, frames, "num", "frame") ||
        !loadField(buffer, count, "num"))
        return false;
    // From here on a NaN fade-in time counts as 0, so users of a loaded record needn't test for
    // it.
    if (std::isnan(fadeInTime))
        fadeInTime = 0;
    // "0.5" becomes 0.5 and noEasing becomes NaN; text that strtof() can't read as a number
    // becomes 0.
    tweenEasing = easing == noEasing ? std::numeric_limits<float>::quiet_NaN() : std::strtof(easing.c_str(), nullptr);

    // A timeline is a pair and not a record, so its halves are loaded one by one, the bone's name
    // first. The count was the last value read above, as it stands right before the first pair.
    for (; count > 0; --count)
    {
        auto& [bone, timeline] = timelines.emplace_back();
        if (!loadField(buffer, bone, "name") || !loadField(buffer, timeline, "tl"))
            return false;
    }
    return true;
}

MSBufWrapper& ArmatureRecord::Save(MSBufWrapper& buffer) const
{
    return buffer << name << HandleContainer(bones) << HandleContainer(skins) << HandleContainer(animations);
}

bool ArmatureRecord::Load(MSBufWrapper& buffer)
{
    return loadField(buffer, name, "name") && loadList(buffer, bones, "num", "bone") &&
           loadList(buffer, skins, "num", "skin") && loadList(buffer, animations, "num", "ani");
}

MSBufWrapper& SkeletonRecord::Save(MSBufWrapper& buffer) const
{
    return buffer << supportedVersion << name << frameRate << HandleContainer(armatures);
}

bool SkeletonRecord::Load(MSBufWrapper& buffer)
{
    // The version is checked before any field is set, so a file of another version leaves the
    // record as it was. The match is exact: "2.30" is refused.
    std::string version;
    if (!loadField(buffer, version, "version"))
        return false;
    if (version != supportedVersion)
    {
        engine::logLine(engine::LogLevel::Error, "Serialize", "Nonsupport version!");
        return false;
    }
    return loadField(buffer, name, "name") && loadField(buffer, frameRate, "frameRate") &&
           loadList(buffer, armatures, "num", "ad");
}

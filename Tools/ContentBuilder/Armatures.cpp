/*
 * Compiles the description of a moving figure into its picture, a skeleton record and an atlas
 * record. Bones are read first, each with a slot of its own in the single skin; the animations
 * follow, since their keys are checked against the bones and placed relative to them. Nothing is
 * written until both are read. Bad entries are reported through the Json value at fault, so that
 * the message can name its place.
 */
#include "Tools/ContentBuilder/Armatures.h"

#include "Tools/ContentBuilder/FileTools.h"
#include "Tools/ContentBuilder/Json.h"
#include "Tools/ContentBuilder/Pictures.h"
#include "engine-additions/MSBufWrapper.h"
#include "engine-additions/SkeletonRecords.h"
#include "engine-additions/TextureAtlasRecord.h"

#include <algorithm>
#include <limits>

namespace
{
// Numbers left off the end of a list count as 0. The key [0, -25] is thus a turn without any move.
float numberAt(const Json& list, size_t index)
{
    return index < list.items().size() ? static_cast<float>(list.items()[index].toDouble()) : 0;
}

std::string bytesOf(const MSSerialize& record)
{
    MSOctetsStream buffer;
    record.Save(buffer);
    return {buffer.Begin(), buffer.End()};
}

TextureAtlasRecord readAtlas(const std::string& name, const Json& regions)
{
    TextureAtlasRecord atlas;
    atlas.name = name;
    // Has to agree with the name under which compileArmature writes the picture.
    atlas.imagePath = name + ".png";
    for (const auto& [region, place] : regions.members())
    {
        const std::vector<Json>& numbers = place.items();
        // Checked before the four are taken by index.
        if (numbers.size() != 4)
            place.fail("a region has four numbers");
        RegionRecord& record = atlas.regions[region];
        record.x = numbers[0].toInt();
        record.y = numbers[1].toInt();
        record.width = numbers[2].toInt();
        record.height = numbers[3].toInt();
    }
    return atlas;
}

/// Adds a bone, and the slot with its picture.
void addBone(ArmatureRecord& armature, const std::string& name, const Json& source, const Json& regions)
{
    // The count is tested first, so the region's name is read only when there is one.
    if (source.items().size() != 3 || !regions.has(source.items()[0].toText()))
        source.fail("a bone has a region, a point in it and a place");
    const Json& pivot = source.items()[1];
    const Json& place = source.items()[2];

    BoneRecord& bone = armature.bones.emplace_back();
    bone.name = name;
    bone.global.x = numberAt(place, 0);
    bone.global.y = numberAt(place, 1);

    // compileArmature must have added the skin before the first bone.
    std::vector<SlotRecord>& slots = armature.skins[0].slots;
    // Counted before the slot is added: the first bone gets 0 and stands at the back, later ones
    // in front of it.
    const auto order = static_cast<float>(slots.size());
    SlotRecord& slot = slots.emplace_back();
    // The slot bears its bone's name and hangs on it.
    slot.name = slot.parent = name;
    slot.zOrder = order;
    DisplayRecord& display = slot.displays.emplace_back();
    display.name = source.items()[0].toText();
    display.type = "image";
    display.pivot.x = numberAt(pivot, 0);
    display.pivot.y = numberAt(pivot, 1);
}

TransformFrameRecord readKey(const Json& key, const BoneRecord& bone)
{
    TransformFrameRecord frame;
    frame.global = bone.global;
    // Equal skews turn the picture without slanting it.
    frame.global.skewX = frame.global.skewY = numberAt(key, 1);
    // Moves are relative to the bone's place. A bone at (-12, -16) with the key [12, 25, 0, -3] is
    // turned by 25 and stands at (-12, -19).
    frame.global.x += numberAt(key, 2);
    frame.global.y += numberAt(key, 3);
    return frame;
}

/// A bone without keys keeps its place. Left out, it would be hidden.
AnimationRecord readAnimation(const std::string& name, const Json& source, const std::vector<BoneRecord>& bones)
{
    // A single key at frame 0, with no turn and no move.
    static const Json still = Json::list({Json::list({0})});
    AnimationRecord animation;
    animation.name = name;
    animation.tweenEasing = std::numeric_limits<float>::quiet_NaN(); // each key has its own
    // The loop below goes by the armature's bones, so a misspelt name among the keys would be
    // passed over in silence.
    for (const auto& [bone, keys] : source.members())
        if (std::ranges::find(bones, bone, &BoneRecord::name) == bones.end())
            keys.fail("there is no bone \"" + bone + "\"");

    for (const BoneRecord& bone : bones)
    {
        // The same count as in addBone, so that the bones keep their depth while they move.
        const auto order = static_cast<float>(animation.timelines.size());
        std::vector<TransformFrameRecord>& frames =
            animation.timelines.emplace_back(bone.name, TransformTimelineRecord()).second.frames;
        const Json* const own = source.find(bone.name);
        const std::vector<Json>& keys = (own ? *own : still).items();
        for (size_t i = 0; i < keys.size(); ++i)
        {
            TransformFrameRecord& frame = frames.emplace_back(readKey(keys[i], bone));
            // A key lasts until the next one, and the last key, having none, ends where it starts:
            // keys at 0, 12 and 24 last 12, 12 and 0 frames. The animation is as long as the
            // latest key of all its bones, here 24.
            const float end = numberAt(keys[std::min(i + 1, keys.size() - 1)], 0);
            frame.duration = end - numberAt(keys[i], 0);
            frame.zOrder = order;
            animation.duration = std::max(animation.duration, end);
        }
    }
    return animation;
}
}

void compileArmature(const std::filesystem::path& source, const Pictures& pictures,
                     const std::filesystem::path& itemResources)
{
    const Json figure = Json::read(source);
    const std::string name = source.stem();
    SkeletonRecord skeleton;
    skeleton.name = name;
    ArmatureRecord& armature = skeleton.armatures.emplace_back();
    armature.name = name;
    armature.skins.emplace_back();
    for (const auto& [bone, description] : figure.at("bones").members())
        addBone(armature, bone, description, figure.at("regions"));
    // All bones must be there by now, as each animation gets a timeline for every one of them.
    for (const auto& [animation, keys] : figure.at("animations").members())
        armature.animations.push_back(readAnimation(animation, keys, armature.bones));

    const std::filesystem::path folder = itemResources / name;
    const Json& picture = figure.at("picture");
    pictures.writePicture(folder / (name + ".png"), picture.toText(), picture.where());
    writeFile(folder / "skeleton.zkb", bytesOf(skeleton));
    writeFile(folder / "texture.zkb", bytesOf(readAtlas(name, figure.at("regions"))));
}

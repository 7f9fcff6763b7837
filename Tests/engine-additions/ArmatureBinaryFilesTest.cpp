/*
 * Checks that skeletons and texture atlases survive as binary files and move as their records
 * tell. Small functions put together the records of a bird, the fixture saves them beside a
 * painted picture, and the tests load them, play them on a stage and compare pixels and events.
 * Other tests compare the bytes with a sequence laid out by hand, or damage them to see them
 * refused. The factory keeps what it has loaded under a name for the life of the process, so a
 * test that changes the files takes a name of its own.
 */
#include "engine-additions/ArmatureBinaryFiles.h"

#include "Engine/Files/Files.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Skeleton/ArmatureFactory.h"
#include "Engine/Skeleton/ArmatureNode.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Stage.h"
#include "engine-additions/EngineAdditions.h"
#include "engine-additions/MSBufWrapper.h"
#include "engine-additions/SkeletonRecords.h"
#include "engine-additions/TextureAtlasRecord.h"

#include <gtest/gtest.h>

#include <cmath>
#include <filesystem>

using namespace engine;

namespace
{
// An empty parent makes a root. The x is in the global transform, so it counts from the armature
// and not from the parent.
BoneRecord bone(const char* name, const char* parent, float x)
{
    BoneRecord bone;
    bone.name = name;
    bone.parent = parent;
    bone.global.x = x;
    return bone;
}

// The slot has the name of its bone and one display, "square", which is the region that the
// fixture puts into the atlas. A pivot of 2 is the middle of the 4x4 picture, so at a bone on x =
// 100 it covers 98 to 101.
SlotRecord slot(const char* boneName)
{
    SlotRecord slot;
    slot.name = slot.parent = boneName;
    slot.displays.emplace_back().name = "square";
    slot.displays[0].pivot.x = slot.displays[0].pivot.y = 2;
    return slot;
}

// The duration counts frames, not seconds: with the record's usual rate of 24, 12 frames last half
// a second.
TransformFrameRecord frame(float duration, float x, float y)
{
    TransformFrameRecord frame;
    frame.duration = duration;
    frame.global.x = x;
    frame.global.y = y;
    return frame;
}

/// A body with an arm 20 points to its right, which jumps below the body after half a second and grows red there.
SkeletonRecord bird()
{
    SkeletonRecord skeleton;
    skeleton.name = "bird";
    ArmatureRecord& armature = skeleton.armatures.emplace_back();
    armature.name = "bird";
    // The arm comes before its parent, so loading must not depend on parents being listed first.
    armature.bones = {bone("arm", "body", 20), bone("body", "", 0)};
    // The order matters to SlotsBlendAsTheyTell, which takes the arm as slot 1.
    armature.skins.emplace_back().slots = {slot("body"), slot("arm")};

    AnimationRecord& animation = armature.animations.emplace_back();
    animation.name = "wave";
    animation.duration = 48;
    animation.tweenEasing = NAN;
    animation.frames.resize(2);
    // 12 and 36 frames fill the 48 of the animation, so "hello" is due after 12 / 24 = 0.5
    // seconds.
    animation.frames[0].duration = 12;
    animation.frames[1].duration = 36;
    animation.frames[1].event = "hello";
    animation.timelines = {{"body", {}}, {"arm", {}}};
    animation.timelines[0].second.frames = {frame(48, 0, 0)};
    std::vector<TransformFrameRecord>& arm = animation.timelines[1].second.frames;
    // The y of the records points down while that of the stage points up: 20 here puts the arm 20
    // points below the body.
    arm = {frame(12, 20, 0), frame(36, 0, 20)};
    // NaN turns tweening off, so the arm holds still for its first 12 frames and then jumps
    // instead of gliding.
    arm[0].tweenEasing = NAN;
    arm[1].hasColor = true;
    // The order is alpha, red, green, blue, so white turns into opaque red.
    arm[1].color.multipliers = {1, 1, 0, 0};
    return skeleton;
}

// Gives the record's bytes in memory. Written to a file they can be loaded like a saved one, which
// AreReadAsTheyWereWrittenOrRefused relies on.
std::string bytesOf(const MSSerialize& record)
{
    MSOctetsStream buffer;
    buffer << record;
    return {buffer.Begin(), buffer.End()};
}

/// Bytes as other tools write them.
struct Bytes : std::string
{
    // A text is its length in two bytes, the low one first, and then its characters without a
    // closing zero. As the high byte is fixed at 0, this serves texts of up to 255 bytes.
    Bytes& text(const std::string& value)
    {
        push_back(static_cast<char>(value.size()));
        push_back(0);
        append(value);
        return *this;
    }
    // Appends each value as it lies in memory, so the type of the argument decides the width: true
    // takes one byte, while 2, 2u and 2.f take four each.
    template <class... Numbers> Bytes& numbers(Numbers... values)
    {
        (append(reinterpret_cast<const char*>(&values), sizeof(values)), ...);
        return *this;
    }
};
}

class ArmatureBinaryFiles : public testing::Test
{
protected:
    ArmatureBinaryFiles()
    {
        installEngineAdditions();
        std::filesystem::create_directories(folder);
        bird().SaveBinFile((folder + "/skeleton.zkb").c_str());
        TextureAtlasRecord atlas;
        atlas.imagePath = "square.png";
        // The size has to match the picture painted below, four rows of four white points.
        atlas.regions["square"].width = atlas.regions["square"].height = 4;
        atlas.SaveBinFile((folder + "/texture.zkb").c_str());
        paintFile(folder + "/square.png", Painting(4, "WWWW"));
    }

    Stage stage;
    const std::string folder = Files::getWritablePath() + "bird";
};

TEST_F(ArmatureBinaryFiles, MoveAsTheyTell)
{
    ArmatureNode* const armature = ArmatureFactory::instance()->create(folder, "bird", 1);
    ASSERT_TRUE(armature);
    armature->setPosition(100, 100);
    stage.add(armature);
    std::string heard;
    armature->addListener("frameEvent", "", [&](Node*, const ArmatureEvent& event) { heard += event.name; });
    armature->gotoAndPlay("wave");
    // A step without time draws the first pose. The body at 100 starts at 98 because of the pivot,
    // the arm at 100 + 20 - 2 = 118.
    stage.run(1, 0);
    EXPECT_EQ(seen(stage, 98, 98, 4, 1), Painting({"WWWW"}));
    EXPECT_EQ(seen(stage, 118, 98, 4, 1), Painting({"WWWW"}));
    // The steps end at 0.49 and 0.51 seconds, just before and just after the frame change at 0.5.
    stage.run(1, 0.49f);
    EXPECT_EQ(seen(stage, 118, 98, 4, 1), Painting({"WWWW"}));
    EXPECT_EQ(heard, "");
    stage.run(1, 0.02f);
    EXPECT_EQ(heard, "hello");
    EXPECT_EQ(seen(stage, 118, 98, 4, 1), Painting({"...."}));
    // The arm now hangs below the body: 100 - 20 - 2 = 78.
    EXPECT_EQ(seen(stage, 98, 78, 4, 1), Painting({"RRRR"}));
}

TEST_F(ArmatureBinaryFiles, FramesGoOverToOtherAnimationsAndTellWhatHappens)
{
    SkeletonRecord skeleton = bird();
    ArmatureRecord& armature = skeleton.armatures[0];
    // Copied before the first animation gets its sound, action and bone event, so "slow" has none
    // of them and only tells "hello".
    armature.animations.push_back(armature.animations[0]);
    armature.animations[1].name = "slow";
    armature.animations[1].scale = 2;
    // Taken after push_back, which may move the animations and would leave an earlier reference
    // dangling.
    FrameRecord& last = armature.animations[0].frames[1];
    last.sound = "chirp";
    // The action names the animation to go over to when this frame is reached.
    last.action = "slow";
    armature.animations[0].timelines[1].second.frames[1].event = "feather";
    skeleton.SaveBinFile((folder + "/skeleton.zkb").c_str());

    ArmatureFactory* const factory = ArmatureFactory::instance();
    factory->loadSkeletonFileBin(folder + "/skeleton.zkb", "singer");
    factory->loadTextureAtlasFileBin(folder + "/texture.zkb", "singer");
    // The name alone finds what the two calls above have loaded.
    ArmatureNode* const singer = ArmatureNode::create(factory->loadSkeletonFileBin("", "singer"),
                                                      factory->loadTextureAtlasFileBin("", "singer"), "bird");
    ASSERT_TRUE(singer);
    stage.add(singer);
    std::string heard;
    for (const char* const type : {"frameEvent", "boneFrameEvent", "sound"})
        singer->addListener(type, "",
                            [&](Node*, const ArmatureEvent& event)
                            { heard += event.type + ":" + event.name + event.bone + " "; });
    singer->gotoAndPlay("wave");
    stage.run(1, 0);
    stage.run(1, 0.6f);
    // The last entry is the event's name "feather" followed by its bone "arm"; the other two have
    // no bone.
    EXPECT_EQ(heard, "frameEvent:hello sound:chirp boneFrameEvent:featherarm ");
    EXPECT_EQ(singer->getMovementID(), "slow");
    heard.clear();
    // At scale 2 the frame due at 0.5 seconds comes after 1 second, between the 0.9 and the 1.1
    // reached below.
    stage.run(1, 0.9f);
    EXPECT_EQ(heard, "") << "all takes twice as long";
    stage.run(1, 0.2f);
    EXPECT_EQ(heard, "frameEvent:hello ");
}

TEST_F(ArmatureBinaryFiles, SlotsBlendAsTheyTell)
{
    SkeletonRecord skeleton = bird();
    skeleton.armatures[0].skins[0].slots[1].blendMode = "add";
    skeleton.SaveBinFile((folder + "/skeleton.zkb").c_str());
    ArmatureFactory* const factory = ArmatureFactory::instance();
    // Loaded under a new name, since under a known one the factory would give back the older
    // skeleton without the blend mode.
    ArmatureNode* const glowing =
        ArmatureNode::create(factory->loadSkeletonFileBin(folder + "/skeleton.zkb", "glowing"),
                             factory->loadTextureAtlasFileBin(folder + "/texture.zkb", "glowing"), "bird");
    ASSERT_TRUE(glowing);
    const auto blendOf = [&](const char* bone)
    { return dynamic_cast<Sprite*>(glowing->bone(bone)->getDisplay())->getBlendFunc().destination; };
    // 1 is GL_ONE: what lies behind is kept whole and the picture is added to it.
    EXPECT_EQ(blendOf("arm"), 1u);
    EXPECT_NE(blendOf("body"), 1u);
}

TEST_F(ArmatureBinaryFiles, TimesAreSeconds)
{
    // Calls the loader directly and not through the factory, so no name is involved.
    const ArmatureSkeleton* const skeleton = loadSkeletonFileBin(folder + "/skeleton.zkb");
    ASSERT_TRUE(skeleton);
    const ArmatureAnimationData& animation = skeleton->armatures.at(0).animations.at(0);
    // 48 frames at 24 per second are 2 seconds; the arm's second frame starts at 12 / 24 = 0.5 and
    // lasts 36 / 24 = 1.5.
    EXPECT_EQ(animation.duration, 2);
    const std::vector<ArmatureFrame>& frames = animation.frames.at("arm");
    EXPECT_EQ(frames[1].time, 0.5f);
    EXPECT_EQ(frames[1].duration, 1.5f);
    EXPECT_FALSE(frames[0].tween);
    // The atlas holds only "square.png"; loading puts the folder of the atlas file before it.
    EXPECT_EQ(loadTextureAtlasFileBin(folder + "/texture.zkb")->picture, folder + "/square.png");
}

// Lays out a whole file by hand, with a different number in neighbouring fields, so that two
// fields read in the wrong order show up in the checks below.
TEST(SkeletonRecords, HaveEachFieldInItsPlace)
{
    Bytes file;
    // The version comes first, then the name, the frame rate and the number of armatures. Each
    // list in the file likewise starts with its count.
    file.text("2.3").text("skeleton").numbers(30u, 1u).text("armature");
    file.numbers(1u).text("bone").text("parent").numbers(1.5f, 2, true).numbers(1.f, 2.f, 3.f, 4.f, 5.f, 6.f);
    file.numbers(1u).text("skin").numbers(1u).text("slot").text("bone").numbers(7.f).text("add").numbers(1u);
    file.text("region").text("image").numbers(11.f, 12.f, 13.f, 14.f, 15.f, 16.f).numbers(17.f, 18.f);
    // The easing of an animation is stored as text, unlike the numbers around it.
    file.numbers(1u).text("animation").numbers(3, 0.25f, 48.f, 0.5f).text("0.75");
    file.numbers(1u, 12.f).text("action").text("event").text("sound");
    // "tail" has no frames, so its count is followed directly by the two numbers that close a
    // timeline. "bone" gets the two frames from the loop.
    file.numbers(2u).text("tail").numbers(0u, 1.f, 0.f).text("bone").numbers(2u);
    // The eight colour values are there only if hasColor is set. The frame with colour has to be
    // last, because its values are appended after the loop.
    for (const bool hasColor : {false, true})
    {
        file.numbers(24.f).text("a").text("e").text("s").numbers(false, 0.5f, -1, 2, 3.f);
        file.numbers(21.f, 22.f, 23.f, 24.f, 25.f, 26.f, 27.f, 28.f, hasColor);
    }
    file.numbers(1.f, 2.f, 3.f, 4.f, 5.f, 6.f, 7.f, 8.f).numbers(0.1f, 0.2f);

    SkeletonRecord read;
    MSOctetsStream buffer(file.data(), file.size());
    ASSERT_TRUE(read.Load(buffer));
    EXPECT_TRUE(buffer.IsEnd());
    // Writing has to give the same bytes again, which also covers the fields not checked one by
    // one below.
    EXPECT_EQ(bytesOf(read), file);

    const ArmatureRecord& armature = read.armatures.at(0);
    const BoneRecord& bone = armature.bones.at(0);
    EXPECT_EQ(bone.parent + armature.skins.at(0).slots.at(0).blendMode, "parentadd");
    EXPECT_EQ(bone.global.skewX, 3);
    EXPECT_EQ(bone.global.scaleY, 6);
    const AnimationRecord& animation = armature.animations.at(0);
    EXPECT_EQ(animation.fadeInTime, 0.25f);
    EXPECT_EQ(animation.scale, 0.5f);
    EXPECT_EQ(animation.tweenEasing, 0.75f);
    const TransformFrameRecord& frame = animation.timelines.at(1).second.frames.at(1);
    EXPECT_EQ(frame.tweenRotate, -1);
    EXPECT_EQ(frame.displayIndex, 2);
    EXPECT_EQ(frame.pivot.x, 27);
    // The four offsets come before the four multipliers, so 4 is the last offset and 5 the first
    // multiplier.
    EXPECT_EQ(frame.color.offsets[3], 4);
    EXPECT_EQ(frame.color.multipliers[0], 5);
}

TEST_F(ArmatureBinaryFiles, AreReadAsTheyWereWrittenOrRefused)
{
    const std::string whole = bytesOf(bird());
    // The length is given because the bytes contain zeros: 2 + 3 + 2 + 4 + 4 = 15. The literal is
    // split before "2.3", as \02 would be read as one character.
    EXPECT_EQ(whole.substr(0, 15), std::string("\3\0"
                                               "2.3\4\0bird\x18\0\0\0",
                                               15));
    SkeletonRecord read;
    MSOctetsStream buffer(whole.data(), whole.size());
    EXPECT_TRUE(read.Load(buffer));
    EXPECT_TRUE(buffer.IsEnd());
    // Compares bytes and not fields, since the bird holds NaN, which does not equal itself.
    EXPECT_EQ(bytesOf(read), whole);

    ArmatureFactory* const factory = ArmatureFactory::instance();
    const std::string path = folder + "/case.zkb";
    static int run = 0; // the factory keeps what it knows as long as the process lives
    const std::string name = "case" + std::to_string(++run);
    // All cases share one name. This works only while files are refused, as these leave nothing
    // behind under it; after the first success any bytes count as known.
    const auto isUsed = [&](const std::string& bytes)
    {
        Files::replace(path, bytes);
        return factory->loadSkeletonFileBin(path, name) != nullptr;
    };
    for (size_t length = 0; length < whole.size(); length += 7)
        EXPECT_FALSE(isUsed(whole.substr(0, length))) << length;
    std::string other = whole;
    // The first two bytes are the length, so index 4 is the last character of "2.3", which becomes
    // "2.4".
    other[4] = '4';
    EXPECT_FALSE(isUsed(other)) << "another version";
    SkeletonRecord orphan = bird();
    orphan.armatures[0].bones[0].parent = "nobody";
    EXPECT_FALSE(isUsed(bytesOf(orphan)));
    SkeletonRecord stray = bird();
    stray.armatures[0].animations[0].timelines[0].first = "nobody";
    EXPECT_FALSE(isUsed(bytesOf(stray)));

    // An armature without bones is valid. This case has to come after the refused ones, because it
    // makes the name known.
    SkeletonRecord empty;
    empty.armatures.resize(1);
    EXPECT_TRUE(isUsed(bytesOf(empty)));
    EXPECT_TRUE(isUsed("")) << "known already";
}

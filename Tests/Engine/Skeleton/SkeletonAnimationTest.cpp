/*
 * Builds a skeleton from JSON text over an atlas of one pixel, plays its animations and checks
 * pixels, slot nodes and the calls to listeners. Position keys add to a bone's rest pose: the arm
 * rests at 50, so a key of 100 puts it at 150. Tests that look at pixels run frames of 0 s, which
 * apply a pose without moving time on. Others call update() themselves, and then
 * updateSlotNodeMap() before they read a slot node's place.
 */
#include "Engine/Skeleton/SkeletonAnimation.h"

#include "Engine/Files/Files.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Skeleton/SkeletonFile.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{

const std::string mill = "skeletons/windmill/windmill";

/// Two squares of 20 points, the first hanging on an arm; "hole" cuts the second to a corner without its middle.
constexpr const char* squares = R"({
    "bones": [{ "name": "root" }, { "name": "arm", "parent": "root", "position": [50, 0] }],
    "slots": [{ "name": "red", "bone": "arm", "attachment": "box", "color": [255, 0, 0, 255] },
              { "name": "mask", "bone": "root" },
              { "name": "blue", "bone": "root", "attachment": "box", "color": [0, 0, 255, 255] },
              { "name": "hit", "bone": "root", "attachment": "hit" }],
    "skins": { "default": {
        "red": { "box": { "region": "white", "size": [20, 20] } },
        "blue": { "box": { "region": "white", "size": [10, 10], "scale": [2, 2], "position": [10, 10] } },
        "mask": { "hole": { "kind": "clipping", "last": "blue",
                            "vertices": [[0, 0], [20, 0], [20, 5], [5, 5], [5, 20], [0, 20]] } },
        "hit": { "hit": { "kind": "boundingBox", "vertices": [[0, 0], [9, 0], [0, 9]] } } },
        "other": { "red": { "box": { "region": "white", "size": [40, 40], "color": [10, 20, 30, 255] } } } },
    "animations": {
        "turn": { "bones": { "root": { "rotation": [[0, 0], [1, 90]] } },
                  "events": [[0, { "name": "begin" }], [0.5, { "name": "half", "number": 7 }]] },
        "away": { "bones": { "arm": { "position": [[0, [100, 0]], [0.5, [100, 0]]] } } },
        "cut": { "slots": { "mask": { "attachment": [[0, "hole"]] } } },
        "swap": { "drawOrder": [[0, ["blue", "red"]]], "bones": { "arm": { "position": [[0, [-40, 10]]] } } } } })";

// A single white pixel stretches to any size, so the colours on screen come from the skeleton's
// text alone.
SkeletonAtlas whiteAtlas()
{
    const uint32_t white = 0xFFFFFFFF;
    const auto texture = Ref<Texture>::adopt(new Texture);
    texture->initWithPixels(&white, PixelFormat::RGBA8888, 1, 1, {1, 1});
    return {{"white", {texture, {0, 0, 1, 1}, false}}};
}

// Returns null when the text is refused, and problem then tells why.
Ref<SkeletonData> read(const std::string& json, std::string& problem)
{
    const auto data = Ref<SkeletonData>::adopt(new SkeletonData);
    return readSkeletonJson(json, whiteAtlas(), 1, *data, problem) ? data : nullptr;
}

}

class SkeletonAnimationTest : public testing::Test
{
protected:
    SkeletonAnimationTest()
    {
        std::string problem;
        // ASSERT can't be used in a constructor, so a failed read stops the test by an exception
        // that carries the reader's message.
        skeleton = SkeletonAnimation::createWithData(read(squares, problem));
        if (!skeleton)
            throw std::runtime_error(problem);
        skeleton->setPosition(100, 100);
        stage.add(skeleton);
        stage.run(1, 0);
    }

    // Counts from the skeleton's place at (100, 100). White needs both red and green, and blue is
    // asked before green; the dash means that none of them is bright.
    char colorAt(float x, float y)
    {
        const Color4B color = stage.pixel(100 + x, 100 + y);
        return color.r > 128 ? (color.g > 128 ? 'w' : 'r') : color.b > 128 ? 'b' : color.g > 128 ? 'g' : '-';
    }

    Stage stage;
    Ref<SkeletonAnimation> skeleton;
};

TEST_F(SkeletonAnimationTest, DrawsTheWholeSampleInOneCall)
{
    Node* const windmill = SkeletonAnimation::createWithJsonFile(mill + ".json", mill + ".atlas", 1);
    ASSERT_TRUE(windmill);
    // The fixture's skeleton has to go first, or its draws would be counted too.
    skeleton->removeFromParent();
    stage.add(windmill);
    stage.run(2);
    EXPECT_EQ(g_uNumberOfDraws, 1u);
    EXPECT_FALSE(SkeletonAnimation::createWithJsonFile(mill + ".json", mill + ".json", 1));
    EXPECT_FALSE(SkeletonAnimation::createWithJsonFile("none.json", mill + ".atlas", 1));
}

TEST_F(SkeletonAnimationTest, PosesBonesSlotsAndDrawOrder)
{
    EXPECT_EQ(colorAt(55, 5), 'r');
    EXPECT_EQ(colorAt(15, 15), 'b');
    // Red covers x 40 to 60 and y -10 to 10, blue 0 to 20 both ways. Together that is 60 x 30 from
    // (0, -10), moved by 100.
    EXPECT_EQ(skeleton->getBoundingBox(), Rect(100, 90, 60, 30));

    // The key (-40, 10) takes the arm from (50, 0) to (10, 10), onto the middle of the blue
    // square.
    skeleton->setAnimation("swap", false);
    stage.run(1, 0);
    EXPECT_EQ(colorAt(10, 10), 'r'); // both are there, and red now lies above
    skeleton->setAnimation("cut", false);
    stage.run(1, 0);
    // The clip keeps an L: strips 5 wide along the left and the lower side. (15, 15) lies in
    // neither.
    EXPECT_EQ(colorAt(2, 15), 'b');
    EXPECT_EQ(colorAt(15, 2), 'b');
    EXPECT_EQ(colorAt(15, 15), '-');
    EXPECT_EQ(colorAt(55, 5), 'r'); // back at rest, and drawn before the mask
    EXPECT_EQ(skeleton->clippingBox(), Rect(100, 100, 20, 20));
}

TEST_F(SkeletonAnimationTest, ShowsAMixOfOldAndNewWhileFading)
{
    std::string problem;
    // Replaces the opening brace by one that is followed by a mix time of 1 s.
    const std::string mixing = std::string(R"({ "mix": 1,)") + std::string(squares).substr(1);
    skeleton = SkeletonAnimation::createWithData(read(mixing, problem));
    ASSERT_TRUE(skeleton);
    const auto armAt = [&] { return skeleton->findSlotNode("red")->getPosition(); };
    const auto step = [&](float seconds)
    {
        skeleton->update(seconds);
        skeleton->updateSlotNodeMap();
    };
    skeleton->setAnimation("turn", true);
    skeleton->setAnimation("away", false); // never seen, so there is nothing to fade from
    step(0.1f);
    EXPECT_EQ(armAt(), Point(150, 0));
    // This animation has no key for the arm, so the arm fades from 150 to its rest at 50 within 1
    // s: 100 half way, 50 at the end.
    skeleton->setAnimation("cut", false);
    step(0.5f);
    EXPECT_EQ(armAt(), Point(100, 0));
    step(0.5f);
    EXPECT_EQ(armAt(), Point(50, 0));

    skeleton->setAnimation(1, "away", false); // laid over the other track
    // The second track was empty and has nothing to fade from, so even a step of 0 s applies its
    // pose in full.
    step(0);
    EXPECT_EQ(armAt(), Point(150, 0));
}

TEST_F(SkeletonAnimationTest, TellsListenersWhatHappens)
{
    std::string heard;
    // The listeners share one string, so it shows the order of calls across all of them.
    const auto note = [&](const char* what)
    { return [&heard, what](TrackEntry* entry) { heard += what + entry->animation->name + " "; }; };
    skeleton->setStartListener(note("start:"));
    skeleton->setInterruptListener(note("interrupt:"));
    skeleton->setEndListener(note("end:"));
    skeleton->setDisposeListener(note("dispose:"));
    skeleton->setCompleteListener(note("complete:"));
    skeleton->setEventListener([&](TrackEntry*, const SkeletonEvent& event) { heard += event.name + " "; });

    EXPECT_FALSE(skeleton->setAnimation("unknown", true));
    skeleton->setAnimation("turn", true);
    // The steps end at 0.25, 0.75 and 1.25 s: begin comes at 0, half at 0.5, and begin again with
    // the second round. A looping animation gives no complete call when a round ends.
    skeleton->update(0.25f);
    skeleton->update(0.5f);
    skeleton->update(0.5f);
    EXPECT_EQ(heard, "start:turn begin half begin ");

    heard.clear();
    skeleton->addAnimation("away", false); // at the end of the present round
    skeleton->addAnimation("cut", true);
    // At 1.75 s the second round is still running. The next step goes to 2.25 s and past the
    // round's end at 2 s: the begin of a third round is still heard, then the queued animation
    // takes over.
    skeleton->update(0.5f);
    EXPECT_EQ(heard, "half ");
    heard.clear();
    skeleton->update(0.5f);
    EXPECT_EQ(heard, "begin interrupt:turn end:turn dispose:turn start:away ");
    heard.clear();
    // The queued animation counts from 2 s, not from 2.25, so with its length of 0.5 s it is
    // complete at 2.5.
    skeleton->update(0.25f);
    EXPECT_EQ(heard, "complete:away interrupt:away end:away dispose:away start:cut ");
}

TEST_F(SkeletonAnimationTest, AListenerMayDestroyTheSkeleton)
{
    struct Owner
    {
        Ref<SkeletonAnimation> skeleton;
        int completed = 0;
    };
    auto owner = std::make_unique<Owner>();
    owner->skeleton = skeleton;
    // Runs inside the skeleton's own update. The removal comes first, while the owner still holds
    // the skeleton; the reset then drops that reference too.
    const auto letGo = [&, held = owner.get()](TrackEntry*)
    {
        ++held->completed;
        held->skeleton->removeFromParent();
        owner.reset();
    };
    const Weak<SkeletonAnimation> watched(skeleton.get());
    skeleton->setCompleteListener(letGo);
    skeleton->setAnimation("away", false);
    // Both tracks reach their end in the same frame of 1 s. A second call would find the owner
    // gone, so the skeleton must stop telling after the first.
    skeleton->setAnimation(1, "cut", false); // would be told next
    // Gives up the fixture's reference, so that the owner and the scene are what keeps the
    // skeleton alive.
    skeleton = nullptr;
    stage.run(3, 1);
    EXPECT_FALSE(owner);
    EXPECT_FALSE(watched);
}

TEST_F(SkeletonAnimationTest, NodesOnSlotsAreDrawnAtTheSlotsPlace)
{
    skeleton->updateSlotNodeMap();
    Node* const holder = skeleton->findSlotNode("red");
    ASSERT_TRUE(holder);
    EXPECT_EQ(holder->getTag(), SkeletonAnimation::slotNodeTag);
    EXPECT_EQ(holder->getContentSize(), Size(20, 20));
    // A bounding box and an empty slot have no picture, so they get no node.
    EXPECT_FALSE(skeleton->findSlotNode("hit"));
    EXPECT_FALSE(skeleton->findSlotNode("mask"));

    Node* const icon = ColorLayer::create({0, 255, 0, 255}, 10, 10);
    icon->setIgnoreAnchor(false);
    // The map works both ways: a node under a known slot is hung there, an unknown name is passed
    // over, and slots that weren't named come back with their own nodes.
    std::map<std::string, Node*> nodes = {{"red", icon}, {"nowhere", icon}};
    skeleton->assignSlotNode(nodes);
    EXPECT_EQ(nodes["red"], icon);
    EXPECT_EQ(nodes["blue"], skeleton->findSlotNode("blue"));
    stage.run(1, 0);
    // The icon is 10 wide around the arm at (50, 0), so it covers (52, 2) but not (58, 8), where
    // the red square shows.
    EXPECT_EQ(colorAt(52, 2), 'g');
    EXPECT_EQ(colorAt(58, 8), 'r');
    EXPECT_GT(icon->getDrawingOrder(), 0u);

    // Under the blue square, which is drawn later, and above the red one.
    skeleton->setAnimation("away", false);
    // Changes the loaded animation itself: its first key now puts the arm, and the icon with it,
    // at (10, 10) in the middle of the blue square.
    skeleton->findAnimation("away")->timelines[0].keys[0].value = {-40, 10};
    stage.run(1, 0);
    EXPECT_EQ(colorAt(10, 10), 'b');
}

TEST_F(SkeletonAnimationTest, AnswersWhatSlotsShow)
{
    // Names come joined by commas, in the order of the JSON text.
    EXPECT_EQ(skeleton->getAllBoneNames(), "root,arm");
    EXPECT_EQ(skeleton->getAllAnimationNames(), "turn,away,cut,swap");
    EXPECT_EQ(skeleton->getSlotSize("blue"), Size(20, 20));
    EXPECT_EQ(skeleton->getSlotSize("hit"), Size());
    EXPECT_EQ(skeleton->getSlotSize("none"), Size());
    // With no clip shown the box has no size, but it still stands at the skeleton's place.
    EXPECT_EQ(skeleton->clippingBox(), Rect(100, 100, 0, 0));

    skeleton->showSkin("other");
    EXPECT_EQ(skeleton->getSlotSize("red"), Size(40, 40));
    // The colour is the attachment's own, with red in the lowest byte. Multiplied by the slot's
    // pure red it would be 10, 0, 0.
    EXPECT_EQ(skeleton->getColor("red"), 10u | 20u << 8 | 30u << 16);
    skeleton->hideSkin("other");
    EXPECT_EQ(skeleton->getSlotSize("red"), Size(20, 20));
    EXPECT_EQ(skeleton->getColor("hit"), 0xFFFFFFu);

    // At opacity 0 the square leaves the background as it was.
    skeleton->setOpacity("blue", 0);
    stage.run(1, 0);
    EXPECT_EQ(colorAt(15, 15), '-');
}

TEST_F(SkeletonAnimationTest, RefusesBrokenFiles)
{
    std::string problem;
    const std::string whole(squares);
    // The last character is the closing brace and the loop stops before the full length, so each
    // piece it reads is incomplete.
    for (size_t length = 0; length < whole.size(); length += 7)
        EXPECT_FALSE(read(whole.substr(0, length), problem));

    const struct
    {
        const char* good;
        const char* bad;
        const char* problem;
    } cases[] = {
        {R"("parent": "root")", R"("parent": "arm")", "bones"},
        {R"("bone": "arm")", R"("bone": "leg")", "leg"},
        {R"("region": "white")", R"("region": "black")", "black"},
        {R"([1, 90])", R"([-1, 90])", "order"},
        {R"("kind": "boundingBox")", R"("kind": "mesh", "region": "white")", "corners"},
        {R"(["blue", "red"])", R"(["green"])", "drawOrder"},
    };
    // Each case changes the first place where its good text is found, and the message must contain
    // the expected word. The good text has to occur in the JSON, since replace() throws when
    // find() has found nothing.
    for (const auto& [good, bad, expected] : cases)
    {
        std::string broken = whole;
        broken.replace(broken.find(good), std::string(good).size(), bad);
        EXPECT_FALSE(read(broken, problem)) << bad;
        EXPECT_NE(problem.find(expected), std::string::npos) << problem;
    }
}

/*
 * Writes a small skeleton, an atlas and a white picture into a temporary folder, lets the factory
 * build an armature from them, and checks by pixels what it shows while its animation plays. At 10
 * frames a second the animation of 10 frames takes 1 s a round, 2 s in all. The steps of the one
 * test build on each other: playing with listeners, then a changed display, then the release of
 * the atlas.
 */
#include "Engine/Skeleton/ArmatureNode.h"

#include "Engine/Render/Image.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Skeleton/ArmatureFactory.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

#include <cmath>
#include <filesystem>
#include <fstream>

using namespace engine;

namespace
{

/// A body of 20 x 20 at the origin and an arm to its right that turns about the body; the tail is an armature of its
/// own. The arm stands before its parent in the file.
constexpr const char* skeletonXml = R"(<skeleton name="bird" frameRate="10">
  <armature name="bird">
    <bone name="arm" parent="body" x="30"/> <bone name="body"/> <bone name="box" y="-60"/>
    <slot name="arm" bone="arm"> <display name="white" pivotX="5" pivotY="5"/> </slot>
    <slot name="body" bone="body"> <display name="white" pivotX="5" pivotY="5" scaleX="2" scaleY="2"/> </slot>
    <slot name="box" bone="box"> <display name="tail" type="armature"/> </slot>
    <animation name="turn" rounds="2" duration="10">
      <event time="5" name="flap"/>
      <timeline bone="body"> <frame duration="10"/> <frame skewX="90" skewY="90"/> </timeline>
      <timeline bone="arm"> <frame duration="10" x="30"/> <frame y="30" skewX="90" skewY="90"/> </timeline>
    </animation>
  </armature>
  <armature name="tail">
    <bone name="tip"/> <slot name="tip" bone="tip"> <display name="white" pivotX="5" pivotY="5"/> </slot>
  </armature>
</skeleton>)";

constexpr const char* atlasXml =
    R"(<atlas name="bird" picture="bird.png"> <region name="white" width="10" height="10"/> </atlas>)";

}

class ArmatureNodeTest : public testing::Test
{
protected:
    ArmatureNodeTest() : folder(std::filesystem::temp_directory_path() / "armature")
    {
        std::filesystem::create_directories(folder);
        std::ofstream(folder / "skeleton.xml") << skeletonXml;
        std::ofstream(folder / "texture.xml") << atlasXml;
        const std::vector<uint32_t> white(100, 0xFFFFFFFF);
        Image::createWithPixels(white.data(), 10, 10)->saveToFile(folder / "bird.png", false);
    }
    ~ArmatureNodeTest() override { std::filesystem::remove_all(folder); }

    // Counts from the bird's place at (200, 200), with y upwards. In the skeleton's text y points
    // down, so the box at y -60 is seen at 60 here. Red alone will do, as the picture is white.
    bool isWhite(float x, float y) { return stage.pixel(200 + x, 200 + y).r > 128; }

    Stage stage;
    std::filesystem::path folder;
};

TEST_F(ArmatureNodeTest, PlaysAndTells)
{
    ArmatureFactory* const factory = ArmatureFactory::instance();
    ArmatureNode* const bird = factory->create(folder, "bird", 0);
    ASSERT_TRUE(bird);
    EXPECT_FALSE(factory->create(folder, "bird", 2));
    EXPECT_FALSE(factory->create(folder, "cat", 1));
    bird->setPosition(200, 200);
    stage.add(bird);
    stage.run();
    EXPECT_TRUE(isWhite(8, 8) && isWhite(32, 0) && isWhite(0, 60));
    EXPECT_FALSE(isWhite(0, -30));

    std::string heard;
    for (const char* type : {"start", "frameEvent", "loopComplete", "complete"})
        bird->addListener(type, "", [&](Node*, const ArmatureEvent& event) { heard += event.type + event.name + " "; });
    bird->gotoAndPlay("turn");
    // A frame of no length starts the animation; the next one reaches 0.5 s, which is frame 5,
    // where the event stands.
    stage.run(1, 0);
    stage.run(1, 0.5f);
    // Half way the arm is 30 points from the body, not on the straight line between its two places.
    EXPECT_TRUE(isWhite(30 * std::sqrt(0.5f), -30 * std::sqrt(0.5f)));
    // The animation has no timeline for the box, and the box isn't shown while it plays.
    EXPECT_FALSE(isWhite(0, 60));
    // 2 s more go past the end, so the second round brings flap again and then complete. The arm
    // stays as in its last frame, 30 below the body.
    stage.run(4, 0.5f);
    EXPECT_EQ(heard, "start frameEventflap loopComplete frameEventflap complete ");
    EXPECT_TRUE(isWhite(0, -32));
    EXPECT_EQ(bird->getMovementID(), "turn");

    // With NAN for the pivot the display is anchored in its middle. At three times 10 points it
    // reaches from -15 to -45 below the body, so -42 is white only with the new display.
    Node* const other = factory->createDisplay("white", "bird", NAN, NAN);
    ASSERT_TRUE(other);
    EXPECT_EQ(other->getAnchorPoint(), Point(0.5f, 0.5f));
    other->setScale(3);
    bird->bone("arm")->setDisplay(other);
    EXPECT_EQ(bird->bone("arm")->getDisplay(), other);
    stage.run();
    EXPECT_TRUE(isWhite(0, -42));
    // Hiding a bone outlasts a new start of the animation; white at either place would be the arm.
    bird->bone("arm")->setVisible(false);
    bird->gotoAndPlay("turn");
    stage.run();
    EXPECT_FALSE(isWhite(0, -32) || isWhite(32, 0));

    EXPECT_EQ(bird->bone("box")->getArmatures().size(), 1u);
    // The bird still uses the atlas, so this purge leaves it there. Once the bird is gone, the
    // same call drops it.
    factory->purgeTextureAltas();
    EXPECT_TRUE(factory->createDisplay("white", "bird", 0, 0));
    bird->removeFromParent();
    stage.run();
    factory->purgeTextureAltas();
    EXPECT_FALSE(factory->createDisplay("white", "bird", 0, 0)); // nobody used it any more
}

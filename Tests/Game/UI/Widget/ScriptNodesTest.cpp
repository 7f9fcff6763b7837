/*
 * Tests nodes that scripts put on the stage. Two sprites with drawing of their own are judged by
 * single pixels of the stage. An armature is built from a small skeleton on disk: skeleton, atlas
 * and picture have to be written before init() reads them. Script handlers then listen to its
 * events while the stage runs, and the notes they make tell which of them were called.
 */
#include "Engine/Base/Values.h"
#include "Engine/Render/Image.h"
#include "Engine/Skeleton/ArmatureNode.h"
#include "Game/UI/Widget/CCutPaperSprite.h"
#include "Game/UI/Widget/CLineShinningSprite.h"
#include "Game/UI/Widget/QMAnimationBone.h"
#include "Tests/Game/UI/Fx/EffectsTest.h"
#include "Tests/Support/Scripts.h"

namespace
{
using ScriptNodes = EffectsTest;

/// The bird shows a tail, an armature of its own, with a tip.
constexpr const char* skeletonXml = R"(<skeleton name="bird" frameRate="10">
  <armature name="bird">
    <bone name="body"/> <bone name="tail" x="40"/> <bone name="box"/>
    <slot name="body" bone="body"> <display name="white" pivotX="5" pivotY="5" scaleX="4" scaleY="4"/> </slot>
    <slot name="tail" bone="tail"> <display name="tail" type="armature"/> </slot>
    <slot name="box" bone="box"> <display name="white" scaleX="4" scaleY="2"/> </slot>
    <animation name="fly" rounds="1" duration="1"> <timeline bone="body"> <frame duration="1"/> </timeline> </animation>
    <animation name="rest" rounds="1" duration="1"> <timeline bone="body"> <frame duration="1"/> </timeline> </animation>
  </armature>
  <armature name="tail">
    <bone name="tip"/> <slot name="tip" bone="tip"> <display name="white" pivotX="5" pivotY="5"/> </slot>
  </armature>
</skeleton>)";
constexpr const char* atlasXml =
    R"(<atlas name="bird" picture="bird.png"> <region name="white" width="10" height="10"/> </atlas>)";

// Leaves alpha out. The sum is enough to compare the same pixel at two moments.
int brightnessOf(const engine::Color4B& pixel)
{
    return pixel.r + pixel.g + pixel.b;
}
}

TEST_F(ScriptNodes, ALineOfLightCrossesAPictureAndPaperHasOneColour)
{
    engine::SpriteFrame* const frame = engine::Sprite::createWithFrameName("expanding_panel.png")->getDisplayFrame();
    auto* const shining = CLineShinningSprite::createWithSpriteFrame(frame);
    auto* const paper = CCutPaperSprite::createWithSpriteFrame(frame);
    ASSERT_TRUE(shining && paper);
    EXPECT_FALSE(CLineShinningSprite::createWithSpriteFrame(nullptr));
    EXPECT_FALSE(CCutPaperSprite::create(nullptr));
    shining->setPosition(300, 300);
    paper->setPosition(800, 300);
    paper->setColor({200, 60, 40});
    paper->setCutPaperMode(true);
    stage.add(shining);
    stage.add(paper);

    shining->startShinning(1, false);
    stage.run();
    // Taken at the start of the line's way, as the measure for the same pixel when the line is
    // there.
    const engine::Color4B before = stage.pixel(300, 300);
    stage.run(1, 1); // the line is in the middle after half of its two seconds
    stage.save("script-nodes");
    EXPECT_GT(brightnessOf(stage.pixel(300, 300)), brightnessOf(before));
    EXPECT_GT(stage.pixel(800, 300).r, stage.pixel(800, 300).g + 50) << "the colour shines through";
}

TEST_F(ScriptNodes, ScriptsDressAnArmatureAndHearIt)
{
    const Scripts scripts(*getApp()->getLuaService());
    const std::string bird = scripts.folder + "bird";
    writeFile(bird + "/skeleton.xml", skeletonXml);
    writeFile(bird + "/texture.xml", atlasXml);
    // The atlas names a region of 10 by 10 in bird.png, so the picture needs 100 white, opaque
    // pixels.
    const std::vector<uint32_t> white(100, 0xFFFFFFFF);
    engine::Image::createWithPixels(white.data(), 10, 10)->saveToFile(bird + "/bird.png", false);

    EXPECT_FALSE(QMAnimationBone::create(nullptr, "bird"));
    const auto node = engine::Ref<QMAnimationBone>::adopt(new QMAnimationBone);
    ASSERT_TRUE(node->init(bird.c_str(), "bird", 0));
    stage.add(node.get());
    EXPECT_STREQ(node->getAnimationList()->c_str(), R"(["fly","rest"])");
    EXPECT_TRUE(node->containAnimation("rest"));
    EXPECT_FALSE(node->containAnimation("swim"));

    engine::Node* const feather = engine::Node::create();
    // The bird itself has no bone called tip. It belongs to the tail's own armature, so the search
    // has to go down into nested armatures. A bone that is found nowhere gives null, as beak does.
    EXPECT_EQ(node->setBoneTexture("tip", feather), feather) << "a bone of the tail";
    EXPECT_FALSE(node->setBoneTexture("beak", engine::Node::create()));

    node->registerScriptEventHandler("complete", scripts.keep("function() note('first') end"));
    node->unregisterScriptEventHandler("complete");
    // An event keeps one handler: the next registration replaces this one, so neither 'first',
    // which was unregistered, nor 'second' may appear in the notes.
    node->registerScriptEventHandler("complete", scripts.keep("function() note('second') end"));
    node->registerScriptEventHandler("complete", scripts.keep("function(event) note(event.animation) end"));
    node->playAnimation("fly", 0, -1, 1, 0, "", "", true, true, true);
    // At 10 frames a second the animation of one frame takes 0.1 s, so five steps of 0.1 s
    // complete it. It plays one round, which gives one note.
    stage.run(5, 0.1f);
    EXPECT_EQ(scripts.takeNotes(), "fly;");
    // The stage belongs to the fixture and outlives scripts. Taking the node off lets it go while
    // the scripts whose functions it was given still exist.
    node->removeFromParent();
}

#include "Engine/Files/Files.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Application/CQMLocalizationManager.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Tip/ItemTip.h"
#include "Game/UI/Tip/TapTips.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

namespace
{
class TipsTest : public testing::Test
{
protected:
    TipsTest()
    {
        engine::Files::addSearchPath("images");
        engine::Files::addSearchPath("layouts");
        services->getGraphicsContext()->init();
        services->getLocalizationManager()->init();
        services->getTextureManager()->loadTextureSheet("general.plist");
        stage.add(engine::ColorLayer::create({143, 201, 79, 255}));
    }

    const GameServices services;
    Stage stage{{1138, 640}};
};
}

TEST_F(TipsTest, ABannerShowsOnceAndGoesByItselfOrAtATap)
{
    const engine::Ref<TipUiUtils> tip = TipUiUtils::getTip("Your barn is full.");
    EXPECT_FALSE(TipUiUtils::getTip("Your barn is full."));
    stage.add(tip);
    stage.run(60);
    stage.save("tip-banner");
    stage.tap(tip->getPosition());
    stage.run(60);
    EXPECT_FALSE(tip->getParent());

    const engine::Ref<TipUiUtils> next = TipUiUtils::getTip("Your barn is full.", 1, 1);
    ASSERT_TRUE(next);
    stage.add(next);
    stage.run(100);
    EXPECT_TRUE(TipUiUtils::getTip("Your barn is full.")) << "the first one is leaving";
    stage.run(60);
    EXPECT_FALSE(next->getParent());
}

TEST_F(TipsTest, AMessageWaitsForItsButtonAndHearsOneTap)
{
    struct Answers : engine::Object
    {
        void count(engine::Object*) { ++taps; }
        int taps = 0;
    } answers;
    for (const bool guideLook : {false, true})
    {
        const engine::MenuHandler count{&answers, &Answers::count};
        const auto tip = engine::Ref<TipUiUtils>::adopt(
            new TipUiUtils("The river will be good for fishing soon.", count, count, guideLook, 0, nullptr));
        stage.add(tip);
        stage.run(60);
        stage.save(guideLook ? "tip-guide" : "tip-message");
        tip->respondToBackBtn();
        tip->respondToBackBtn();
        stage.run(60);
        EXPECT_FALSE(tip->getParent());
    }
    EXPECT_EQ(answers.taps, 2);
}

TEST_F(TipsTest, ABubblePointsAtItsPlaceUntilATapBesideIt)
{
    const engine::Ref<TapTips> first = TapTips::create(nullptr, "12/40");
    first->setPosition(569, 320);
    stage.add(first);
    stage.run(30);
    stage.save("tip-bubble");
    stage.tap({569, 350});
    EXPECT_TRUE(first->getParent());
    stage.tap({100, 100});
    stage.run(30);
    EXPECT_FALSE(first->getParent());
}

TEST_F(TipsTest, AHintTurnsOverAtTheTopOfTheScreen)
{
    const engine::Ref<CMaterialTapTipsLayer> low = CMaterialTapTipsLayer::create(0, "Grows on your fields.", "Carrot");
    for (const engine::Point place : {engine::Point(569, 300), engine::Point(1100, 620)})
    {
        const engine::Ref<CMaterialTapTipsLayer> tip =
            place.y > 600 ? CMaterialTapTipsLayer::create(0, "Grows on your fields.", "Carrot") : low.get();
        tip->setPosition(place);
        tip->adjustTapTipsPosition(place);
        stage.add(tip);
        stage.run(30);
        stage.save(place.y > 600 ? "tip-hint-top" : "tip-hint");
        EXPECT_EQ(tip->getScaleY() < 0, place.y > 600);
    }
    EXPECT_FALSE(low->getParent()) << "one at a time";
    EXPECT_FALSE(CMaterialTapTipsLayer::create(0, "", "Carrot"));
}

TEST_F(TipsTest, ACardStacksItsRowsAndStaysInTheWindow)
{
    const engine::Color4B ink{90, 54, 22, 255};
    const engine::Ref<ItemTip> tip = ItemTip::create("panelui_taptips.png", {}, 300, false);
    ASSERT_TRUE(tip);
    const int title = tip->addTip(kTipAlignmentLeft, "", 26, "", "Carrot", ink, 4);
    tip->addSubTip(title, kTipAlignmentRight, "", 20, "", "Level 3", ink, 4);
    tip->addSubTip(title + 1000, kTipAlignmentRight, "", 20, "", "nowhere", ink, 4);
    tip->addTip(kTipAlignmentLeft, "", 20, "", "Grows on your fields, and the animals of the farm like it a lot.", ink,
                4);
    tip->addTip(kTipAlignmentCenter, "", 20, "", "30 seconds", {108, 187, 47, 255}, 0);
    tip->recalcLayout(false);
    EXPECT_EQ(tip->getContentSize().width, 300);
    const float height = tip->getContentSize().height;

    tip->setMaximumWidth(600);
    tip->recalcLayout(true);
    EXPECT_LT(tip->getContentSize().height, height) << "nothing is wrapped any more";
    tip->setMaximumWidth(300);
    tip->recalcLayout(true);
    EXPECT_EQ(tip->getContentSize().height, height);

    stage.add(tip);
    tip->setShowPoint(kTSP_BottomCenter);
    tip->setPosition(569, 300);
    stage.run(2);
    stage.save("tip-card");
    tip->setPosition(20, 630);
    EXPECT_EQ(tip->convertToWorldSpace({}).x, 0);
    tip->setShowPoint(kTSP_TopRight);
    tip->setPosition(1138, 640);

    stage.tap(tip->convertToWorldSpace({5, 5}));
    stage.run(30);
    EXPECT_TRUE(tip->getParent());
    stage.tap({100, 100});
    stage.run(30);
    EXPECT_FALSE(tip->getParent());

    const int wide = tip->addTip(kTipAlignmentLeft, "", 20, "", "A long first label", ink, 0);
    tip->addSubTip(wide, kTipAlignmentLeft, "", 20, "", " and a long second one beside it", ink, 0);
    tip->recalcLayout(false);
    EXPECT_GT(tip->getContentSize().width, 300);
    tip->clear();
    tip->recalcLayout(false);
    EXPECT_EQ(tip->getContentSize(), engine::Size(300, 14));
}

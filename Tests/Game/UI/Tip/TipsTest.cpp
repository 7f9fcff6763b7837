#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/BackKey/Inspector.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/UI/Tip/CMaterialTapTipsLayerWithWidthLimited.h"
#include "Game/UI/Tip/CMaterialTipsWithButtonLayer.h"
#include "Game/UI/Tip/CSpecificTapTips.h"
#include "Game/UI/Tip/ItemTip.h"
#include "Game/UI/Tip/TapTips.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Tests/Support/PanelTest.h"

#include <gtest/gtest.h>

using TipsTest = PanelTest;

TEST_F(TipsTest, ABannerShowsOnceAndGoesByItselfOrAtATap)
{
    const engine::Ref<TipUiUtils> tip = TipUiUtils::getTip("Your barn is full.");
    EXPECT_FALSE(TipUiUtils::getTip("Your barn is full."));
    stage.add(tip);
    stage.run(60);
    stage.save("tip-banner");
    EXPECT_TRUE(Inspector::instance()->getInstVec().empty()) << "it leaves the back key alone";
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

TEST_F(TipsTest, ABannerStandsBelowWhatThePlayerReads)
{
    const auto show = [this](const char* text)
    {
        TipUiUtils* const tip = TipUiUtils::getTip(text);
        stage.add(tip);
        stage.run(60);
        return tip->getPosition().y;
    };
    const float top = show("Nothing is in the way.");
    engine::Label* const counter = engine::Label::create("12,480", "", 40);
    counter->setPosition(500, top - 60);
    counter->setHide(true); // for a panel, which closes when the banner comes
    stage.add(counter);
    const float below = show("The first banner and a counter are in the way.");
    EXPECT_LT(below, counter->getBoundingBox().minY());
    EXPECT_GT(below, counter->getBoundingBox().minY() - 60);

    engine::Node* const panel = engine::Node::create();
    panel->addChild(MaskLayer::create());
    stage.add(panel);
    EXPECT_EQ(show("A panel has dimmed them."), top);
    TipUiUtils* const farewell = TipUiUtils::getTip("The panel closes.");
    stage.add(farewell);
    panel->removeFromParent();
    stage.run(60);
    EXPECT_FALSE(farewell->getBannerPlace().intersects(counter->getBoundingBox()));

    TipUiUtils* const pair[] = {TipUiUtils::getTip("Two come"), TipUiUtils::getTip("at the same moment.")};
    for (TipUiUtils* const tip : pair)
        stage.add(tip);
    stage.run(60);
    EXPECT_FALSE(pair[0]->getBannerPlace().intersects(pair[1]->getBannerPlace()));

    auto* const newPanel = engine::make<Zentik::CPanel>();
    engine::Label* const title = engine::Label::create("This panel opens below the banner.", "", 40);
    title->setPosition(pair[0]->getPosition());
    newPanel->addChild(title);
    stage.add(newPanel);
    stage.run(60);
    EXPECT_FALSE(pair[0]->getBannerPlace().intersects(title->getBoundingBox()));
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

TEST_F(TipsTest, AMessageBelowANewerOneCanBeClosedToo)
{
    const engine::Ref<TipUiUtils> tips[] = {TipUiUtils::getNPCTip("The bees are back.", "OK", false, true),
                                            TipUiUtils::getNPCTip("And the cow gives milk.", "OK", false, true)};
    for (const auto& tip : tips)
        stage.add(tip);
    stage.run();
    stage.save("tip-character");
    for (const int top : {1, 0})
    {
        EXPECT_TRUE(tips[top]->respondToBackBtn());
        EXPECT_FALSE(tips[top]->getParent());
        EXPECT_EQ(tips[0]->getParent() != nullptr, top == 1);
    }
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

TEST_F(TipsTest, ItemBubblesShowAFurtherLineAndAButton)
{
    const auto show = [this](CMaterialTapTipsLayer* bubble, const engine::Point& place, const char* picture)
    {
        bubble->setPosition(place);
        bubble->adjustTapTipsPosition(place);
        stage.add(bubble);
        stage.run(30);
        stage.save(picture);
    };
    const char* const hint = "Grows on the field";
    show(CMaterialTapTipsLayerWithWarningMsg::create(0, "The task takes these things from your barn.", hint, "Corn"),
         {569, 320}, "tip-warning");
    show(CMaterialTapTipsLayerWithWidthLimited::create(
             0, "Grows on the field. Plant it in the morning, water it at noon, and cut it in the evening.", "Corn",
             300),
         {569, 600}, "tip-wrapped");

    const engine::Ref<CMaterialTipsWithButtonLayer> bubble =
        CMaterialTipsWithButtonLayer::create(0, false, "button_close2.png", "You have 12 Corn", hint, "Corn");
    struct Presses : engine::Object
    {
        void count() { ++presses; }
        int presses = 0;
    } button;
    bubble->registerCallback({&button, &Presses::count});
    show(bubble, {40, 600}, "tip-button");
    const engine::Size& size = bubble->getButton()->getContentSize();
    const engine::Point place = bubble->getButton()->convertToWorldSpace({size.width / 2, size.height / 2});
    stage.tap(place);
    stage.tap(place);
    EXPECT_EQ(button.presses, 1);
    stage.run(30);
    EXPECT_FALSE(bubble->getParent());

    EXPECT_FALSE(CMaterialTapTipsLayerWithWarningMsg::create(0, "", hint));
    EXPECT_FALSE(CMaterialTipsWithButtonLayer::create(0, false, "", "You have 12"));
}

TEST_F(TipsTest, AnItemBubbleShowsAFieldOfTheCatalogue)
{
    const auto item = engine::Ref<StoreData>::adopt(new StoreData);
    item->setName("Sunflower");
    item->setStringValue("tap_tips", "Grows on the field");
    item->setStringValue("planted", "By __val10, not by __val1");
    engine::Dictionary* const catalogue = GlobalData::instance()->getStoreDict();
    catalogue->setObject(item, "7");
    engine::Array* const values = engine::Array::create();
    for (int i = 0; i < 11; ++i)
        values->addObject(engine::String::create("P" + std::to_string(i)));

    CSpecificTapTips* const bubble = CSpecificTapTips::create(7, "planted", values, "");
    ASSERT_TRUE(bubble);
    // Placed twice at the edge it shifts and flips once.
    bubble->setPosition(engine::Point(20, 620));
    bubble->setPosition(engine::Point(20, 620));
    stage.add(bubble);
    stage.run(30);
    stage.save("tip-field");
    std::string texts;
    for (engine::Object* const child : *bubble->getChildren())
        if (const auto* const label = dynamic_cast<engine::Label*>(child))
            texts += label->getString() + ";";
    EXPECT_EQ(texts, "Sunflower;Grows on the field;By P10, not by P1;");
    catalogue->removeObjectForKey("7");
}

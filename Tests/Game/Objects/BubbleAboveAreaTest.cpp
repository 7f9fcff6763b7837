/*
 * Checks the bubble that floats above a house: the fixture hangs a BubbleAboveArea on a sprite,
 * then each test steps the stage through frames and watches children, taps and questions. One
 * Offer object serves both as the tap target handed to init and as the delegate that says whether
 * a bubble is wanted, so its counters record both directions of the traffic.
 */
#include "Game/Objects/Popups/BubbleAboveArea.h"

#include "Engine/Files/Files.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Objects/Popups/BubbleScheduler.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using engine::Ref;

namespace
{
/// A building that offers something.
struct Offer : engine::Object, BubbleAboveAreaDelegate
{
    bool isNeedShowBubble() override
    {
        ++questions;
        return hasOffer;
    }
    void onTapped(engine::Object*) { ++taps; }

    bool hasOffer = false;
    int questions = 0;
    int taps = 0;
};

struct BubbleAboveAreaTest : testing::Test
{
    BubbleAboveAreaTest()
    {
        // The search path comes first because the loads below go through it.
        engine::Files::addSearchPath("images");
        services->getGraphicsContext()->init();
        services->getTextureManager()->loadTextureSheet("general.plist");
        house = engine::Sprite::create("localItemResources/2401.png");
        house->setPosition(569, 260);
        stage.add(house);
        EXPECT_TRUE(bubble->init("icon_coins.png", house, {offer.get(), &Offer::onTapped}));
    }
    // This body runs before the members are released, so the scheduler singleton goes while the
    // bubble and its delegate still exist.
    ~BubbleAboveAreaTest() override { BubbleScheduler::purgeInstance(); }

    // Declared first, so it is built before the stage and the objects and destroyed after them.
    GameServices services;
    Stage stage{{1138, 640}};
    Ref<engine::Sprite> house;
    Ref<Offer> offer = Ref<Offer>::adopt(new Offer);
    Ref<BubbleAboveArea> bubble = Ref<BubbleAboveArea>::adopt(new BubbleAboveArea);
};
}

TEST_F(BubbleAboveAreaTest, ShowsOnceAndCanBeTapped)
{
    bubble->showBubble();
    // A repeated call must not add a second child to the house.
    bubble->showBubble();
    EXPECT_EQ(house->getChildCount(), 1);
    stage.run(60);
    stage.save("bubble");
    const engine::Size size = bubble->getBubbleBackGround()->getContentSize();
    const engine::Point middle(size.width / 2, size.height / 2);
    stage.tap(bubble->getBubbleBackGround()->convertToWorldSpace(middle));
    EXPECT_EQ(offer->taps, 1);
    bubble->removeBubble();
    EXPECT_EQ(house->getChildCount(), 0);
    EXPECT_FALSE(bubble->getItemIcon());
}

TEST_F(BubbleAboveAreaTest, ItsOwnerIsAskedEveryThreeSeconds)
{
    bubble->setDelegate(offer.get());
    bubble->enableBubbleFeature(true);
    bubble->enableBubbleFeature(true);
    EXPECT_FALSE(bubble->getBubbleBackGround());
    offer->hasOffer = true;
    // Drops the questions asked while the feature was being enabled, so that only the timed ones
    // count.
    offer->questions = 0;
    // 31 steps of 0.1 s make 3.1 s, just past one period. Enabling twice must not double the
    // question.
    stage.run(31, 0.1f);
    EXPECT_EQ(offer->questions, 1);
    EXPECT_TRUE(bubble->getBubbleBackGround());
    offer->hasOffer = false;
    stage.run(30, 0.1f);
    EXPECT_TRUE(bubble->getBubbleBackGround()) << "the owner hasn't let it go";
    // Withdrawing the offer isn't enough: the bubble goes at a later question, once the owner has
    // also permitted it.
    offer->isAbleToRemoveBubble(true);
    stage.run(30, 0.1f);
    EXPECT_FALSE(bubble->getBubbleBackGround());
    bubble->enableBubbleFeature(false);
    offer->questions = 0;
    stage.run(40, 0.1f);
    EXPECT_EQ(offer->questions, 0);
}

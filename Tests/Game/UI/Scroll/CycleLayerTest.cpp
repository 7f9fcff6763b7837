#include "Game/UI/Scroll/CycleLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Files/Files.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/StoreData.h"
#include "Game/UI/Widget/CTouchableSprite.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

namespace
{
class StripTest : public testing::Test
{
protected:
    StripTest()
    {
        engine::Files::addSearchPath("images");
        services->getGraphicsContext()->init();
        services->getTextureManager()->loadTextureSheet("general.plist");
    }

    static engine::Array* makeItems(int count)
    {
        engine::Array* const items = engine::Array::create();
        for (int i = 0; i < count; ++i)
        {
            const auto item = engine::Ref<StoreData>::adopt(new StoreData);
            item->setId(2001 + i);
            items->addObject(item);
        }
        return items;
    }

    const GameServices services;
    Stage stage{{1138, 640}};
};
}

TEST_F(StripTest, GoesRoundWithTheFingerAndGlidesOn)
{
    const auto strip = engine::Ref<CycleLayer>::adopt(new CycleLayer(makeItems(5), {200, 200, 450, 170}, {150, 170}));
    strip->setPosition(200, 200);
    stage.add(strip);
    const auto getX = [&] { return static_cast<engine::Node*>(strip->getChildren()->first())->getPositionX(); };

    stage.touchBegin({600, 280});
    stage.touchMove({560, 280});
    stage.run(30);
    EXPECT_FLOAT_EQ(getX(), -40);
    stage.touchEnd({560, 280});
    stage.run(30);
    EXPECT_FLOAT_EQ(getX(), -40) << "the finger had come to rest";
    stage.save("strip");

    stage.drag({300, 280}, {600, 280}, 3);
    stage.run(120);
    EXPECT_NEAR(getX(), -40 + 300 + 100 * 4, 1) << "a speed of 100, and four fifths less with each frame";
    stage.drag({300, 280}, {600, 280}, 3);
    stage.run(120);
    EXPECT_NEAR(getX(), 660 + 700 - 750, 1) << "once round";

    strip->refreshLayer(makeItems(3));
    stage.drag({600, 280}, {300, 280});
    EXPECT_FLOAT_EQ(getX(), 0) << "all fit";
}

TEST_F(StripTest, APictureSwellsUnderTheFinger)
{
    const engine::Ref<CTouchableSprite> picture =
        CTouchableSprite::createWithSpriteFrameNameEx("button_close2.png", true);
    picture->setScale(2);
    picture->setPosition(569, 320);
    stage.add(picture);
    stage.run();
    stage.touchBegin({569, 320});
    stage.run(10);
    EXPECT_FLOAT_EQ(picture->getScaleX(), 2.4f);
    stage.touchMove({900, 320});
    stage.run(30);
    EXPECT_FLOAT_EQ(picture->getScaleX(), 2);
    stage.touchEnd({569, 320});

    // A quick tap lets it grow first.
    stage.tap({569, 320});
    EXPECT_GT(picture->getScaleX(), 2);
    stage.run(30);
    EXPECT_FLOAT_EQ(picture->getScaleX(), 2);
}

/*
 * Draws pictures by direct calls from within a node's draw and compares the resulting pixels, then
 * checks how pictures are shared under a file name. Painter lends its draw to a lambda, which
 * reaches the SpriteTexture by reference, so the stage may run only while that picture lives.
 * Settings such as colour, scale and flip stay on the picture from one drawing call to the next.
 */
#include "Engine/Files/Files.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Node.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/SpriteTextureManager.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Services.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

#include <functional>

using namespace engine;

namespace
{
struct Painter : Node
{
    std::function<void()> paint;
    // An empty function would throw here, so paint has to be set before the stage runs.
    void draw() override { paint(); }
};
}

TEST(SpriteTexture, DrawsAPictureAnywhereWithoutNodes)
{
    Stage stage;
    SpriteTexture picture;
    EXPECT_FALSE(picture.initFromSprite(nullptr));
    ASSERT_TRUE(picture.initFromSprite(Sprite::create(paintTexture({"RG", "BW"}))));
    picture.setAnchorPoint(0, 0);

    Painter* const painter = autoreleased(new Painter);
    painter->paint = [&]
    {
        picture.setColor(255, 255, 255);
        picture.drawAt(0, 0);
        picture.setScale(2, 1);
        picture.drawAt(3, 0);
        picture.setScale(1, 1);
        picture.setFlip(true, false);
        // Flipping mirrors the picture about its anchor, here the left edge, so it lands in
        // columns 8 and 9.
        picture.drawAt(10, 0);
        picture.setFlip(false, false);
        picture.setColor(255, 0, 0);
        // The numbers are two corners: columns 11 to 14 are filled, two for each pixel. The red
        // tint keeps the red of R and W and turns G and B black.
        picture.drawIn(11, 0, 15, 2);
        picture.setOpacity(0);
        picture.setColor(255, 255, 255);
        picture.drawAt(0, 0);
        picture.setOpacity(255);
        SpriteTexture().drawAt(0, 0);
    };
    stage.add(painter);
    stage.run();
    EXPECT_EQ(seen(stage, 0, 0, 15, 2), (Painting{"RG.RRGG.GR.RR..", "BW.BBWW.WB...RR"}));
    // Changes of colour, scale and flip between the calls must not split the batch.
    EXPECT_EQ(g_uNumberOfDraws, 1u);

    painter->paint = [&]
    {
        picture.setScale(20, 20);
        picture.drawAtFull(240, 160);
    };
    stage.run();
    for (const float reach : {5.0f, 150.0f})
    {
        EXPECT_EQ(stage.pixel(240 - reach, 160 - reach), Color4B(255, 0, 0, 255)) << reach;
        EXPECT_EQ(stage.pixel(240 + reach, 160 + reach), Color4B(255, 255, 255, 255)) << reach;
        EXPECT_EQ(stage.pixel(240 + reach, 160 - reach), Color4B(0, 255, 0, 255)) << reach;
    }
}

TEST(SpriteTexture, ColoursCarryTheOpacityWhereThePictureDoes)
{
    Stage stage;
    Sprite* const sprite = Sprite::create(paintTexture({"W"}));
    sprite->getTexture()->setPremultipliedAlpha(true);
    SpriteTexture picture;
    ASSERT_TRUE(picture.initFromSprite(sprite));
    picture.updateBlendFunc();
    EXPECT_EQ(picture.getSrcFactor(), 1);
    picture.setOpacity(128);
    Painter* const painter = autoreleased(new Painter);
    painter->paint = [&] { picture.drawIn(0, 0, 10, 10); };
    stage.add(painter);
    stage.run();
    // With a source factor of one, blending no longer applies the opacity, so white itself has to
    // be dimmed from 255 to 128.
    EXPECT_EQ(stage.pixel(5, 5).r, 128);
}

TEST(SpriteTextureManager, SharesPicturesByName)
{
    const Stage stage;
    Services services;
    const std::string folder = Files::getWritablePath();
    paintFile(folder + "dust.png", {"WW"});
    paintFile(folder + "hole.png", {"WWW"});
    services.getTextureManager()->setMissingTextureReplacement((folder + "hole.png").c_str());

    SpriteTextureManager* const manager = SpriteTextureManager::instance();
    const std::string dust = folder + "dust.png";
    EXPECT_TRUE(manager->add(dust.c_str()));
    EXPECT_FALSE(manager->add(dust.c_str()));
    // The widths tell the files apart: 2 for dust.png, 3 for the replacement, 0 for a name without
    // a picture.
    EXPECT_EQ(manager->query(dust.c_str())->getWidth(), 2);
    EXPECT_TRUE(manager->add("nowhere.png"));
    EXPECT_EQ(manager->query("nowhere.png")->getWidth(), 3) << "the replacement";
    manager->remove("nowhere.png");
    EXPECT_EQ(manager->query("nowhere.png")->getWidth(), 0);
    manager->clear();
    EXPECT_EQ(manager->query(dust.c_str())->getWidth(), 0);
}

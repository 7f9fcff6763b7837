/*
 * Checks helpers that walk a tree of nodes to fade, scale or copy it, some that measure or swap
 * textures, and the same functions called from Lua. The trees are small ones of 2 x 2 sprites, so
 * positions and sizes can be worked out by hand. What matters throughout is how far down a walk
 * goes: fading in and scaling treat the topmost sprite and leave the rest to inheritance, while
 * setting the opacity and copying reach every level. The texture cache and the script engine are
 * shared by the whole program, so the tests that use them clear up afterwards.
 */
#include "Framework/Graphics/CGraphicsUtil.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/SpriteDeepCopy.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;
using Zentik::CGraphicsUtil;

namespace
{
// The parent owns the sprite once it is added, so the pointer returned is good only while the
// parent holds it.
Sprite* spriteOn(Node* parent, const Point& position = {})
{
    Sprite* const sprite = Sprite::create(paintTexture({"RG", "BW"}));
    sprite->setPosition(position);
    parent->addChild(sprite);
    return sprite;
}
}

TEST(CGraphicsUtil, FadesTheTopmostNodesWithAnOpacity)
{
    Stage stage;
    Node* const root = Node::create();
    stage.add(root);
    Sprite* const outer = spriteOn(root);
    Sprite* const inner = spriteOn(outer);
    outer->setOpacity(200);
    // Blanks the outer sprite at once and takes the opacity it had, 200, as the goal. The inner
    // one keeps 255, as the walk stops at the first node that has an opacity.
    CGraphicsUtil::RecursiveFadeIn(root, 1);
    EXPECT_EQ(outer->getOpacity(), 0);
    EXPECT_EQ(inner->getOpacity(), 255);
    // Uses up the first step, which counts no time, so the next one is exactly half the fade.
    stage.run(1, 0);
    stage.run(1, 0.5f);
    EXPECT_EQ(outer->getOpacity(), 100);
    // Goes past the end, to 1.1 seconds, and must still stop at 200.
    stage.run(1, 0.6f);
    EXPECT_EQ(outer->getOpacity(), 200);

    // Unlike the fade, this sets sprites below other sprites too.
    CGraphicsUtil::setRecursiveOpacity(root, 9);
    EXPECT_EQ(outer->getOpacity(), 9);
    EXPECT_EQ(inner->getOpacity(), 9);
    // A null root is allowed and does nothing.
    CGraphicsUtil::RecursiveFadeIn(nullptr, 1);
}

TEST(CGraphicsUtil, ScalesTreesWithoutScalingTwice)
{
    Node root;
    Sprite* const outer = spriteOn(&root);
    Sprite* const inner = spriteOn(outer, {10, 20});
    MenuItemImage* const item = MenuItemImage::create(SpriteFrame::create(outer->getTexture()));
    item->setContentSize({10, 10});
    root.addChild(item);
    // The inner sprite already inherits the outer one's scale, so it keeps its own at 1. Its
    // position is divided instead, (10 / 2, 20 / 4) = (5, 5), which leaves it in the same place
    // under the scaled parent. The menu item's content size is multiplied.
    CGraphicsUtil::setRecursiveScale(&root, 2, 4);
    EXPECT_EQ(Point(outer->getScaleX(), outer->getScaleY()), Point(2, 4));
    EXPECT_EQ(inner->getScaleX(), 1);
    EXPECT_EQ(inner->getPosition(), Point(5, 5));
    EXPECT_EQ(item->getContentSize(), Size(20, 40));
}

TEST(CGraphicsUtil, MeasuresTextures)
{
    // With the conversion to 16 bits on, the texture would take half the memory counted below.
    Texture::forceConvert8888To4444 = false;
    TextureCache::instance()->removeAll();
    EXPECT_EQ(CGraphicsUtil::getCachedTextureMemory(), 0);
    const std::vector<uint32_t> pixels(1024 * 1024);
    TextureCache::instance()->add(Image::createWithPixels(pixels.data(), 1024, 1024), "large");
    // 1024 x 1024 pixels of 4 bytes are 4 megabytes, the unit of the result.
    EXPECT_EQ(CGraphicsUtil::getCachedTextureMemory(), 4);

    Sprite sprite;
    CGraphicsUtil::resetTextureWithRect(&sprite, TextureCache::instance()->get("large"));
    EXPECT_EQ(sprite.getContentSize(), Size(1024, 1024));
    CGraphicsUtil::resetBatchSpriteWithFrame(&sprite, SpriteFrame::create(sprite.getTexture(), {0, 0, 8, 4}));
    EXPECT_EQ(sprite.getContentSize(), Size(8, 4));
    // Without a frame the sprite keeps the size it had.
    CGraphicsUtil::resetBatchSpriteWithFrame(&sprite, nullptr);
    EXPECT_EQ(sprite.getContentSize(), Size(8, 4));
    TextureCache::instance()->removeAll();
}

TEST(SpriteDeepCopy, CopiesEverythingBelow)
{
    Stage stage;
    Node root;
    Sprite* const source = spriteOn(&root, {20, 20});
    source->setColor({255, 255, 0});
    source->setTag(7);
    // A rotated part of the texture, so the copy has to take over the rotation as well as the
    // rectangle.
    source->setTextureRect({0, 0, 1, 2}, true, {1, 2});
    Menu* const menu = Menu::create();
    menu->setPosition(5, 0);
    source->addChild(menu);
    spriteOn(menu);

    Node* const copy = SpriteDeepCopy::copyNodeChild(source);
    EXPECT_EQ(copy->getTag(), 7);
    EXPECT_EQ(copy->getContentSize(), Size(1, 2));
    auto* const plain = static_cast<Node*>(copy->getChildren()->first());
    // The menu is copied as a plain node of the same size, and the sprite in it still comes along.
    EXPECT_FALSE(dynamic_cast<Menu*>(plain));
    EXPECT_EQ(plain->getContentSize(), menu->getContentSize());
    EXPECT_EQ(plain->getChildCount(), 1);
    EXPECT_FALSE(SpriteDeepCopy::copyNode(nullptr));

    stage.add(copy);
    stage.run();
    // The copy and then its source are drawn in the same place and their pixels compared, which
    // covers colour, rotation and the menu's offset at once. The copy must be off the stage before
    // the source is drawn.
    const Painting shown = seen(stage, 10, 10, 30, 30);
    copy->removeFromParent();
    stage.add(source);
    stage.run();
    EXPECT_EQ(seen(stage, 10, 10, 30, 30), shown);
}

TEST(GraphicsBinding, ScriptsReachTheGraphics)
{
    LuaEngine* const lua = LuaEngine::instance();
    ScriptEngine::setCurrent(lua);
    lua->getStack()->reset();
    openScriptModule(lua->getStack()->getState(), "Graphics");
    // A failed assert in the script makes the result something other than 0.
    EXPECT_EQ(lua->executeString(R"(
        assert(ResolutionTypeAndroidHD == 5)
        local node = Node:create()
        node:setTag(7)
        node:addChild(Sprite:create())
        CGraphicsUtil:setRecursiveOpacity(node, 9)
        local copy = SpriteDeepCopy:copyNodeChild(node)
        assert(copy:getTag() == 7 and copy:getChildCount() == 1)
        assert(CGraphicsUtil:convertSizeToPixels(Size(2, 3)).height == 3 * CGraphicsUtil:getScaleValueForSprite()))"),
              0);
    // The order matters: the Lua state lets go of its nodes first, then the pool releases them
    // while the engine is still the current one.
    lua->getStack()->reset();
    AutoreleasePool::drain();
    ScriptEngine::setCurrent(nullptr);
}

/*
 * Holds one piece of ring land: its name, its diamond, its lock picture and its answer to a tap.
 * Whether it is unlocked is asked of the controller by tile id, and updateStatus turns the answer
 * into brightness and a visible or hidden lock. The diamond isn't drawn here but handed to the
 * owner's batches, while the pictures are ordinary children. A tap highlights a locked piece for a
 * moment and calls the script, and onEffectDone then restores the look from the current state.
 */
#include "Game/Farm/Map/Expansion/GameMapTileExpandUnit.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/Expansion/GameMapTileExpand.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GlobalRenderItem.h"
#include "Game/Session/Application/GameApplication.h"

using engine::Point;

namespace
{
// Out of 255. With the owner's blending, 15 lightens the ground by about 6 percent and 35 by about
// 14.
constexpr unsigned char lockedBrightness = 15;
constexpr unsigned char openBrightness = 35;
constexpr unsigned char lockOpacity = 64;
constexpr unsigned char touchedLockOpacity = 128;
constexpr int gridUnit = 4; ///< tiles
}

GameMapTileExpandUnit::GameMapTileExpandUnit(GameMapTileExpand* owner) : m_owner(owner)
{
    m_width = m_depth = 4;
}

void GameMapTileExpandUnit::update(float dt)
{
    constexpr float longest = 999;
    GameMapExpandTile::update(dt);
    m_blinkTime += dt;
    // Starting over keeps the float small enough to take in short frame times precisely.
    if (m_blinkTime > longest)
        m_blinkTime = 0;
}

// Which piece it is

void GameMapTileExpandUnit::setCoord(int ring, int index, int side)
{
    m_ring = ring;
    m_index = index;
    if (side != 0)
        m_side = static_cast<MapTilePos>(side);
    updateTileId();
}

void GameMapTileExpandUnit::setPosType(MapTilePos side)
{
    m_side = side;
    updateTileId();
}

void GameMapTileExpandUnit::updateTileId()
{
    // Has to follow every change of ring, index or side, as the lock state is looked up by this
    // name. The owner's map keeps the name under which the piece was added.
    m_tileId = MapTileController::ringPieceName(m_ring, m_index, m_side);
}

bool GameMapTileExpandUnit::isUnlocked()
{
    // Hides the method of the same name in GameMapExpandTile, which isn't virtual. A call through
    // a pointer to the base class reads the flag there instead.
    return controllers()->getMapTileController()->isTileUnlocked(m_tileId);
}

// How it looks

void GameMapTileExpandUnit::initTile()
{
    const float width = static_cast<float>(m_width * gridUnit * m_owner->getTileWidth());
    const float height = static_cast<float>(m_depth * gridUnit * m_owner->getTileHeight());
    const Point middle(0, -height / 2);
    // The node's origin is the top corner, and the land hangs below it. Tiles of 60 by 28 points
    // make a diamond of 960 by 448, with the side corners at (480, -224) and (-480, -224).
    m_corners[0] = {0, -height};
    m_corners[1] = {width / 2, middle.y};
    m_corners[2] = {0, 0};
    m_corners[3] = {-width / 2, middle.y};

    const auto addPicture = [&](const char* name)
    {
        engine::Sprite* const picture = getApp()->getTextureManager()->spriteWithFrameNameSafe(name);
        picture->setPosition(middle);
        picture->setScale(engine::Director::instance()->getContentScaleFactor());
        addChild(picture);
        return picture;
    };
    m_picture = addPicture("map_expand_tile.png");
    m_picture->setVisible(false);
    m_lock = addPicture("map_lock.png");
    m_lock->setOpacity(lockOpacity);
    // Comes last because it needs m_lock.
    updateStatus();
}

void GameMapTileExpandUnit::updateStatus()
{
    const bool isOpen = isUnlocked();
    m_lock->setVisible(!isOpen);
    m_brightness = isOpen ? openBrightness : lockedBrightness;
}

void GameMapTileExpandUnit::resetColor(bool highlighted)
{
    // Highlighting borrows the brightness of open land, although the piece may still be locked.
    m_brightness = highlighted ? openBrightness : lockedBrightness;
    m_lock->setOpacity(highlighted ? touchedLockOpacity : lockOpacity);
    m_picture->setVisible(highlighted);
}

void GameMapTileExpandUnit::render(GlobalRenderItem& plainBatch, GlobalRenderItem& blinkBatch, float& blinkTime)
{
    // The owner applies its own transform when it draws the batches, so the corners are only
    // brought into the owner's space.
    const engine::AffineTransform toOwner = getNodeToParentTransform();
    engine::Vertex corners[4];
    for (int i = 0; i < 4; ++i)
    {
        const Point place = toOwner.apply(m_corners[i]);
        corners[i] = {{place.x, place.y, 0}, {m_brightness, m_brightness, m_brightness, 255}, {}};
    }
    (m_isBlinking ? blinkBatch : plainBatch).addVertexBuffer(corners, 1);
    if (m_isBlinking)
        blinkTime = m_blinkTime;
}

// A tap

void GameMapTileExpandUnit::onClicked()
{
    constexpr float flash = 0.2f;
    if (isUnlocked())
        return;
    // A second tap during the flash drops the waiting onEffectDone and starts the flash again.
    stopAllActions();
    resetColor(true);
    runAction(engine::Sequence::create(
        {engine::Delay::create(flash), engine::CallFunction::create({this, &GameMapTileExpandUnit::onEffectDone})}));
    // Called at once, while the highlight still shows, not after the delay.
    CLuaHelper::executeGlobalFunction("map_expand/controller.lua", "map_expand_onClickOnTile", "GameMapTileExpandUnit",
                                      this);
}

void GameMapTileExpandUnit::onEffectDone()
{
    resetColor(false);
    // resetColor has just set the brightness of locked land. This corrects it if the piece was
    // unlocked during the flash.
    updateStatus();
}

// Scripts see the numbers of the sides, which also pick the letter in
// MapTileController::ringPieceName, so they can't be changed in one place alone.
static const auto binding =
    engine::ScriptClass<GameMapTileExpandUnit, GameMapExpandTile>("Game", "GameMapTileExpandUnit")
        .constant("Left", GameMapTileExpandUnit::Left)
        .constant("Right", GameMapTileExpandUnit::Right)
        .constant("Corner", GameMapTileExpandUnit::Corner)
        .method("getCoordX", &GameMapTileExpandUnit::getCoordX)
        .method("getCoordY", &GameMapTileExpandUnit::getCoordY)
        .method("getPosType", &GameMapTileExpandUnit::getPosType)
        .method("getTileId", &GameMapTileExpandUnit::getTileId)
        .method("getBaseMapPosition", &GameMapTileExpandUnit::getBaseMapPosition)
        .method("getLock", &GameMapTileExpandUnit::getLock)
        .method("isUnlocked", &GameMapTileExpandUnit::isUnlocked)
        .method("updateStatus", &GameMapTileExpandUnit::updateStatus)
        .method("resetColor", &GameMapTileExpandUnit::resetColor)
        .method("onClicked", &GameMapTileExpandUnit::onClicked);

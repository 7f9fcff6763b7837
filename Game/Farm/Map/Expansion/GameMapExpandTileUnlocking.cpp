/*
 * Unlocks a piece of land and plays its clearing animation. The tile and the controller are marked
 * as unlocked and the request goes out before the animation starts, so the new state doesn't wait
 * for the pictures. Touches stay blocked until runAfterExpandAnim, which is reached through the
 * animation's delegate callback, or directly when the layout can't be loaded. Each burst is a
 * child node tagged with its index in the table, and the clean-up finds it by that tag.
 */
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/GameMapExpandFeatureBinding.h"
#include "Game/Farm/Map/Expansion/GameMapExpandTile.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>
#include <cstring>

namespace
{
constexpr struct
{
    const char* picture;
    int count;
} burst[] = {{"fx_grass.png", 200}, {"fx_grass0.png", 300}, {"fx_flower.png", 3}};

engine::IntervalAction* makeFlight()
{
    constexpr int rising = 30; ///< of a hundred
    constexpr int shrinking = 50;
    // Below 30 the piece rises and then fades, from 30 to 79 it shrinks to nothing, and from 80 it
    // only fades.
    const int kind = engine::Random::next() % 100;
    if (kind >= rising + shrinking)
        return engine::FadeOut::create(1);
    if (kind >= rising)
        return engine::ScaleTo::create(1, 0);
    const auto height = static_cast<int>(engine::Director::instance()->getWindowSizeInPixels().height);
    // A window 1000 pixels high gives a rise of 100 to 199. The max keeps the remainder from
    // dividing by zero when the height is below 2.
    const int way = (height / 2 + engine::Random::next() % std::max(height / 2, 1)) / 5;
    return engine::Sequence::create(
        {engine::MoveBy::create(0.6f, {0, static_cast<float>(way)}), engine::FadeOut::create(0.5f)});
}
}

void GameMapExpandTile::expand()
{
    m_isRunningExpand = true;
    setTransparent(false);
    hideWaitExpandArrow();
    blink(false);
    AreaBase* const object = getContainAreaBase();
    // What stands there hears of it, and looks at once. Stories and achievements count the land in the next frame.
    m_isUnlocked = true;
    getController()->setUnlocked(m_id);
    getController()->requestExpandTile(m_id); // its price has left the player already
    // If the layout doesn't load, runAfterExpandAnim has already run when this returns, and
    // m_isRunningExpand is false again.
    runExpandAnim();
    m_plants.clear();
    // The cast gives null for empty land as well as for other kinds of object.
    if (auto* const machine = dynamic_cast<NewMachine*>(object))
        machine->setEnableInputOutput(true);
}

void GameMapExpandTile::runExpandAnim()
{
    constexpr float groundFade = 0.8f;
    // Undone at the end of runAfterExpandAnim, so every way out of this method has to lead there.
    GameUtil::blockTouch();
    removePlants();
    if (m_feature)
        m_feature->beforeUnlock();
    engine::AnimationManager* animations = nullptr;
    engine::Node* const clearing = getApp()->getLayoutManager()->loadCCBILayout("reclaim.ccbi", this, &animations);
    // Without the layout no "start" sequence would ever end, so the tile finishes at once.
    if (!clearing || !animations)
        return runAfterExpandAnim();

    getApp()->getAudioService()->playEffect("farm_expanded.mp3");
    m_expandAnimation = animations;
    m_expandNode = clearing;
    clearing->setAnchorPoint({0.5f, 0.5f});
    clearing->setPosition(0, 0);
    addChild(clearing);
    if (m_ground)
        m_ground->runAction(engine::FadeOut::create(groundFade));
    // The direct way to runAfterExpandAnim skips this, which is why the board is checked there
    // again.
    if (m_board)
        m_board->removeFromParent();
    for (size_t i = 0; i < std::size(burst); ++i)
        addBurst(burst[i].picture, burst[i].count, static_cast<int>(i));
    // Set before the sequence starts, so that its end is reported to
    // completedAnimationSequenceNamed.
    animations->setDelegate(this);
    animations->runAnimationsForSequenceNamed("start");
}

void GameMapExpandTile::addBurst(const char* picture, int count, int tag)
{
    constexpr int widestTurn = 45; ///< degrees
    engine::Node* const batch = engine::Node::create();
    batch->setAutoBatchEnabled(true);
    addChild(batch, 0, tag);
    for (int i = 0; i < count; ++i)
    {
        engine::Sprite* const part = getApp()->getTextureManager()->spriteWithFrameNameSafe(picture);
        part->setAnchorPoint({0.5f, 0});
        part->setPosition(randPosInTile());
        // Gives whole degrees from -22 to 22, around the foot of the picture because of the
        // anchor.
        part->setRotation(static_cast<float>(engine::Random::next() % widestTurn - widestTurn / 2));
        batch->addChild(part, 0, i);
        part->runAction(makeFlight());
    }
}

/// The land is a diamond, wider than high.
engine::Point GameMapExpandTile::randPosInTile()
{
    constexpr int width = 840;
    constexpr int leftCorner = 360; ///< from here to the next the lower edge falls to the right
    constexpr int rightCorner = 480;
    constexpr float slope = 14.0f / 30;
    constexpr int draws = 400;
    constexpr int least = 10;
    // A height outside the diamond is thrown away together with its column. Short columns near the
    // corners are therefore kept less often, and the points spread about evenly over the land.
    while (true)
    {
        const int column = engine::Random::next() % width;
        const int x = column - width / 2;
        const float drop = static_cast<float>(x) * slope;
        // The middle column, 420, has x = 0 and runs from -168 to 168. The lower edge turns at x =
        // -60, the upper one at x = 60.
        const auto low = static_cast<int>(column < leftCorner ? -224 - drop : drop - 168);
        const auto high = static_cast<int>(column < rightCorner ? drop + 168 : 224 - drop);
        int y = low;
        if (low != high)
        {
            const int draw = engine::Random::next() % draws;
            if (draw > high - low)
                continue;
            // Heights within 10 of an edge snap to it. In the middle column, 336 high, draws 0 to
            // 9 give -168, 327 to 336 give 168, and 337 or more are drawn again.
            const int rise = draw < least ? 0 : draw;
            y = low + (high - low - rise < least ? high - low : rise);
        }
        return {static_cast<float>(x), static_cast<float>(y)};
    }
}

void GameMapExpandTile::completedAnimationSequenceNamed(const char* name)
{
    // The flag keeps a late or repeated callback from finishing twice.
    if (m_isRunningExpand && name && std::strcmp(name, "start") == 0)
        runAfterExpandAnim();
}

void GameMapExpandTile::runAfterExpandAnim()
{
    for (size_t i = 0; i < std::size(burst); ++i)
        removeChildByTag(static_cast<int>(i));
    if (m_ground)
        m_ground->removeFromParent();
    if (m_board)
        m_board->removeFromParent();
    if (m_expandNode)
        m_expandNode->removeFromParent();
    // Cut before the reference is dropped, so that a manager still held elsewhere can't call this
    // tile.
    if (m_expandAnimation)
        m_expandAnimation->setDelegate(nullptr);
    m_expandAnimation = nullptr;
    if (m_feature)
        m_feature->onFeatureUnlock();
    if (GameMapExpandBlock* const block = getController()->getGameMapExpandBlock())
        block->refreshWoodBoard();
    // Cleared only now, so the feature and the block still see a running expansion when they are
    // called.
    m_isRunningExpand = false;
    GameUtil::unblockTouch();
}

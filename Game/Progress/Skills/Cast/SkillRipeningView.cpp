/*
 * Lets the player aim at a patch of the map and hold a finger down to speed up the plants there.
 * Each move of the aim to another tile rebuilds m_selected, the outlined objects. A touch starts a
 * timer for runGasEffect, which starts another for fire, and fire hands over to grow. grow ripens
 * the selection, reports the cast and ends it after a pause.
 */
#include "Game/Progress/Skills/Cast/SkillRipeningView.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Game/Farm/Map/AreaItem.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Objects/Plants/Tree.h"
#include "Game/Progress/Skills/Cast/SkillControllerBase.h"
#include "Game/Progress/Skills/Cast/SkillReport.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Game/UI/Fx/LightSpot.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>

namespace
{
// Selecting and ripening share this limit, since a plant can pass it between the two.
constexpr int almostRipe = 99;

float readNumber(const engine::Dictionary* values, const char* key)
{
    const auto* const text = values ? dynamic_cast<engine::String*>(values->objectForKey(key)) : nullptr;
    return text ? text->toFloat() : 0;
}

/// False for what doesn't grow by the gas.
bool ripen(AreaBase* object, float cropShare, float treeShare)
{
    // Tested again here because time has passed since the object was selected.
    if (object->remainingProcessingTimeInPercentage() > almostRipe)
        return false;
    if (auto* const crop = dynamic_cast<Seed*>(object); crop && cropShare > 0)
        crop->ripening(cropShare);
    else if (auto* const tree = dynamic_cast<Tree*>(object); tree && treeShare > 0)
        tree->ripening(treeShare);
    else
        return false;
    return true;
}
}

SkillRipeningView* SkillRipeningView::create(AreaBase*, SkillControllerBase* controller)
{
    return engine::make<SkillRipeningView>(SkillIdRipeningGas, nullptr, controller);
}

SkillRipeningView::~SkillRipeningView()
{
    // The objects outlive the view, so their boxes must go with it.
    clearSelection();
}

bool SkillRipeningView::init(SkillId id, AreaBase*, SkillControllerBase* controller)
{
    const engine::Dictionary* const values = SkillManager::sharedInstance()->getSkillOutputValue(id, 0);
    // Percent become shares: 30 turns into 0.3. A missing entry reads as 0, so a skill without
    // usable values is refused below, before any light is shown.
    m_cropShare = readNumber(values, "crop_reduce") / 100;
    m_treeShare = readNumber(values, "tree_reduce") / 100;
    constexpr int farthest = 25;
    m_radius = std::min(nearestInt(readNumber(values, "rad")), farthest);
    if (m_radius == 0 || (m_cropShare == 0 && m_treeShare == 0))
        return false;
    m_aim.show(this, LightSpot::createOval(0.85f, 0.95f, 1.2f, 1.3f, 100));
    return SkillViewBase::init(id, nullptr, controller);
}

void SkillRipeningView::onEnter()
{
    SkillViewBase::onEnter();
    // Waits until the view is on the stage, because the mark's place in the world depends on its
    // parents.
    onSpotMoved();
}

// What lies around the middle of the screen

void SkillRipeningView::onSpotMoved()
{
    constexpr int tilesPerStep = 4;
    GameMap* const map = mapOnScreen();
    if (!map)
        return;
    const MapPosition tile = map->convertToMainMapArea(m_aim.mark->convertToWorldSpaceAR({}));
    // Many small moves stay on one tile, and the search below is too wide to repeat for each of
    // them.
    if (tile == m_spotTile)
        return;
    m_spotTile = tile;
    clearSelection();
    // The square is twice this length on each side and leaves out its four corners. A radius of 2
    // gives a length of 8, offsets from -7 to 8, and 16 * 16 - 4 = 252 tiles.
    const int length = tilesPerStep * m_radius;
    for (int x = 1 - length; x <= length; ++x)
        for (int y = 1 - length; y <= length; ++y)
            if ((x != 1 - length && x != length) || (y != 1 - length && y != length))
                selectAt(tile.x + x, tile.y + y);
}

void SkillRipeningView::selectAt(int x, int y)
{
    constexpr engine::Color3B yellow{255, 246, 0};
    const AreaItem* const cell = mapOnScreen()->getAreaItemInHashMap(x, y);
    AreaBase* const object = cell ? cell->areaBase : nullptr;
    // One object can turn up in several cells, but it must get one box and grow once.
    if (!object || std::find(m_selected.begin(), m_selected.end(), object) != m_selected.end())
        return;
    const std::string type = object->m_areaData->getType();
    if ((type != "seeds" && type != "trees") || object->remainingProcessingTimeInPercentage() > almostRipe)
        return;
    object->addSelectBox(yellow, 255);
    m_selected.emplace_back(object);
}

void SkillRipeningView::clearSelection()
{
    // The references in m_selected keep the objects alive until their boxes are off.
    for (const auto& object : m_selected)
        object->removeSelectBox();
    m_selected.clear();
}

// A finger that rests lets the gas out

bool SkillRipeningView::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    constexpr float rest = 0.1f;
    m_moved = false;
    // With nothing selected, or once the cast is out, the touch is still taken but starts no
    // timer.
    if (!m_selected.empty() && m_controller && m_controller->getStatus() == SkillStatusIdle)
    {
        m_touchStart = touch->getLocation();
        scheduleOnce({this, &SkillRipeningView::runGasEffect}, rest);
    }
    return true;
}

void SkillRipeningView::cancelStart()
{
    // Both stages are dropped, as the caller may not know which of them is waiting.
    unschedule({this, &SkillRipeningView::runGasEffect});
    unschedule({this, &SkillRipeningView::fire});
}

void SkillRipeningView::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    constexpr float nearby = 1 / 20.0f;
    const float height = engine::Director::instance()->getWindowSize().height;
    cancelStart();
    if (m_gasRuns)
    {
        if (touch->getLocation().distance(m_touchStart) > height * nearby)
            stopGasEffect();
        return;
    }
    m_moved = true;
    onSpotMoved();
    if (m_selected.empty())
        showTipAtEdge();
}

void SkillRipeningView::ccTouchEnded(engine::Touch*, engine::Event*)
{
    cancelStart();
    // Lifting the finger early costs nothing: the gas needs 0.1 s of rest and 1 s of holding, and
    // until then nothing has been cast.
    if (m_gasRuns)
        stopGasEffect();
}

void SkillRipeningView::runGasEffect(float)
{
    constexpr float hold = 1;
    m_aim.fadeLight(false);
    // The selection belongs to the present spot, so the map mustn't slide away under it.
    // stopGasEffect undoes this lock.
    lockPanZoomTouch();
    scheduleOnce({this, &SkillRipeningView::fire}, hold);
    m_gasRuns = true;
}

void SkillRipeningView::stopGasEffect()
{
    cancelStart();
    m_aim.fadeLight(true);
    unlockPanZoomTouch();
    m_gasRuns = false;
}

void SkillRipeningView::fire(float)
{
    // Comes first, so that the map is free again and a finger lifted later finds no gas to stop.
    stopGasEffect();
    grow();
}

void SkillRipeningView::grow()
{
    constexpr float pause = 0.5f;
    std::string ids;
    for (const auto& object : m_selected)
    {
        FlyExplosion::runStarsExplosion(object->convertToWorldSpaceAR({}));
        // Only objects that ripened and have an id above 0 are listed, joined as in "12,15".
        if (ripen(object, m_cropShare, m_treeShare) && object->getObjectId() > 0)
            ids += (ids.empty() ? "" : ",") + std::to_string(object->getObjectId());
    }
    if (!ids.empty())
    {
        const engine::Size window = engine::Director::instance()->getWindowSize();
        // The status leaves idle before anyone hears of the cast, so a new touch can't start a
        // second one.
        m_controller->setStatus(SkillStatusCast);
        SkillManager::sharedInstance()->postSkillEvent(m_skillId, SkillStatusCast, static_cast<int>(window.width / 2),
                                                       static_cast<int>(0.45f * window.height), 0);
        saveCast(m_skillId, {{"oids", ids}});
        emitCast(m_skillId);
    }
    // Runs even if no id was listed, so the view doesn't stay open after the gas is spent.
    scheduleOnce({this, &SkillRipeningView::exitAfterPause}, pause);
}

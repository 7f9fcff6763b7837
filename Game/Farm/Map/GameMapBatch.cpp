/*
 * Lets the player select several plots and then move or sell them together. Touches add plots to
 * m_batch, where each entry holds a counted reference and the tile and place the plot had when it
 * was selected. Moving shifts the block by the step of one grabbed plot; the ring's tick then
 * saves the new tiles, while setBatchActionChecked(false) uses the recorded places to undo the
 * move. Selling may first ask through a window whose answer arrives in clickedButtonAtIndex.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Input/Touch.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Localization/Localized.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Objects/Popups/MoveSelectionPopup.h"

#include <algorithm>

using engine::Point;

namespace
{
constexpr const char* dontAskKey = "batch_sell_panel_checked";
constexpr int sellQuestion = 20160929; ///< tag of the window that asks before many plots are sold
}

// Does nothing if the mode is already as asked. Leaving it unchecks the selected plots before the
// batch is cleared, since the batch is what tells which ones carry a check mark.
void GameMap::setBatchActionEnabled(bool on)
{
    if (m_batchActionEnabled == on)
        return;
    removeFloatingObj();
    m_batchActionEnabled = on;
    for (AreaBase* const object : m_objects)
        if (dynamic_cast<Seed*>(object))
            object->setMultiCheckEnabled(on);
    if (on)
        return;
    for (const BatchPlot& plot : m_batch)
        plot.object->setChecked(false);
    m_batch.clear();
    removeChildByTag(MapObjectTag::moveRing);
    m_batchActionChecked = false;
    // A new level may end the mode before the player has answered.
    if (engine::Scene* const scene = engine::Director::instance()->getRunningScene())
        scene->removeChildByTag(sellQuestion);
}

// Selecting

std::vector<GameMap::BatchPlot>::iterator GameMap::findInBatch(AreaBase* plot)
{
    // Gives the end of m_batch for a plot that is not selected. The iterator is valid until the
    // batch next changes.
    return std::find_if(m_batch.begin(), m_batch.end(),
                        [plot](const BatchPlot& selected) { return selected.object == plot; });
}

// Toggles a plot on a plain tap; a touch that moved was a drag and selects nothing. In the move
// state the touch has another meaning and is passed on.
void GameMap::endBatchTouch(engine::Touch* touch, AreaBase* plant)
{
    if (m_touchMoved)
        return;
    if (m_mapState == GameMapState_move)
        return endBatchMoveTouch(touch, plant);
    if (!dynamic_cast<Seed*>(plant))
        return;
    const auto found = findInBatch(plant);
    // Comes before the batch is changed, because push_back and erase invalidate the iterator being
    // compared.
    plant->setChecked(found == m_batch.end());
    if (found == m_batch.end())
        m_batch.push_back({engine::Ref<AreaBase>(plant), plant->getPosAtServerMap(), plant->getPosition()});
    else
        m_batch.erase(found);
    if (HUDLayer* const hud = hudOnScreen())
        hud->setSellButtonEnabled(!m_batch.empty());
}

// Once the batch is confirmed for moving, a tap away from the plots brings the block there and a
// tap on a plot is ignored. Before that, a tap on a selected plot releases it and any other object
// is selected.
void GameMap::endBatchMoveTouch(engine::Touch* touch, AreaBase* plant)
{
    if (m_batchActionChecked)
    {
        if (dynamic_cast<Seed*>(plant))
            return;
        // batchMoveObjs refuses to work unless the floating object counts as touched, so the flag
        // is raised just for this call.
        m_floatingObjTouched = true;
        batchMoveObjs(touch);
        m_floatingObjTouched = false;
        return;
    }
    for (auto plot = m_batch.begin(); plot != m_batch.end(); ++plot)
    {
        if (!plot->object->isChecked() || !plot->object->isTouched(touch))
            continue;
        // Copied because erase destroys the entry. The copy keeps the plot referenced and its old
        // tile at hand for the return, and the loop is left at once as its iterator is no longer
        // valid.
        const BatchPlot released = *plot;
        m_batch.erase(plot);
        released.object->setChecked(false);
        returnObject(released.object, released.tile);
        m_movingObj = m_batch.empty() ? nullptr : m_batch.back().object.get();
        return released.object->setObjectHighlight(false);
    }
    if (plant)
        onMapObjSelected(plant);
}

// Turning it on needs at least one plot, otherwise the answer is false. Check icons are hidden
// while the block is moved and shown again afterwards.
bool GameMap::setBatchActionChecked(bool on)
{
    if (on && m_batch.empty())
        return false;
    for (const BatchPlot& plot : m_batch)
        plot.object->setCheckedIconVisible(!on);
    m_batchActionChecked = on;
    if (on)
    {
        auto* const ring = MoveSelectionPopup::create(nullptr, false, false);
        if (!ring)
            return true;
        ring->createView(false, false, false);
        ring->setPosition(middleOfBatch());
        ring->setScale(engine::Director::instance()->getContentScaleFactor());
        ring->setTickFuncCallback(engine::CallFunction::create({this, &GameMap::batchActionTicketPressed}));
        ring->setCrossFuncCallback(engine::CallFunction::create({this, &GameMap::batchActionCrossPressed}));
        ring->setRotateEnabled(false);
        addChild(ring, mapEffectZOrder, MapObjectTag::moveRing);
        return true;
    }
    removeChildByTag(MapObjectTag::moveRing);
    // Puts the plots back on the tiles and places recorded at selection. After a confirmed move
    // the batch is empty, so this loop cannot undo what was saved.
    for (const BatchPlot& plot : m_batch)
    {
        plot.object->setPosAtServerMap(plot.tile);
        plot.object->setPosition(plot.place);
        plot.object->objectMoved(false);
    }
    return true;
}

// The average of the plots' present positions: (0, 0), (100, 50) and (200, 100) give (100, 50). An
// empty batch gives the origin instead of dividing by zero.
Point GameMap::middleOfBatch() const
{
    Point sum;
    for (const BatchPlot& plot : m_batch)
        sum += plot.object->getPosition();
    return m_batch.empty() ? sum : sum / static_cast<float>(m_batch.size());
}

// Moving them as one block

void GameMap::batchMoveObjs(engine::Touch* touch)
{
    const engine::Ref<AreaBase> grabbed(m_movingObj.get());
    if (!m_batchActionChecked || !m_floatingObjTouched || !m_mainMapArea || !dynamic_cast<Seed*>(grabbed.get()))
        return;
    const MapPosition tileBefore = grabbed->getPosAtServerMap();
    const Point placeBefore = grabbed->getPosition();
    moveObject(touch->getLocation(), grabbed);
    swallowEnable(true);
    const MapPosition tile = grabbed->getPosAtServerMap();
    // The whole block follows the grabbed plot: if that goes from (10, 10) to (13, 9), the step is
    // (3, -1) and a plot on (20, 20) is meant for (23, 19).
    const MapPosition step(tile.x - tileBefore.x, tile.y - tileBefore.y);
    const auto target = [&step](AreaBase* plot)
    {
        const MapPosition far = plot->getPosAtLocalMap();
        return MapPosition(far.x + step.x, far.y + step.y);
    };

    // Every other plot is tested before any is moved. A tile counts as fitting if the area hands
    // it back unchanged; a corrected one means the plot would not fit there.
    const bool allFit =
        std::all_of(m_batch.begin(), m_batch.end(),
                    [&](const BatchPlot& plot)
                    {
                        return plot.object == grabbed || m_mainMapArea->calculateServerPosition(
                                                             target(plot.object), plot.object) == target(plot.object);
                    });
    if (!allFit)
    {
        // At this point the grabbed plot alone has moved, so putting it back restores the shape of
        // the block.
        grabbed->setPosAtServerMap(tileBefore);
        grabbed->setPosition(placeBefore);
        return;
    }
    bool overlaps = grabbed->isOverLapped();
    for (const BatchPlot& plot : m_batch)
    {
        if (plot.object == grabbed)
            continue;
        // Kept in a variable because target adds the step to the plot's present tile; asking again
        // after the move would add it twice.
        const MapPosition far = target(plot.object);
        plot.object->setPosAtLocalMap(far);
        // adjustPosition answers in the area's coordinates, and the transform turns that into the
        // coordinates of the area's parent, where the plots are placed.
        plot.object->setPosition(
            m_mainMapArea->getNodeToParentTransform().apply(m_mainMapArea->adjustPosition(far, plot.object, false)));
        plot.object->objectMoved(false);
        overlaps |= plot.object->isOverLapped();
    }
    auto* const ring = dynamic_cast<MoveSelectionPopup*>(childByTag(MapObjectTag::moveRing));
    if (!ring)
        return;
    ring->setPosition(middleOfBatch());
    // Overlapping plots may be dragged about freely, but the move cannot be confirmed until they
    // are clear.
    if (overlaps)
        ring->disableTick();
    else
        ring->enableTick();
}

void GameMap::batchActionTicketPressed()
{
    // No plot may be saved onto tiles that another one still holds.
    std::vector<BatchPlot> waiting = std::move(m_batch);
    m_batch.clear();
    while (!waiting.empty())
    {
        // Looks for a plot whose new tiles touch no old tiles of the others still waiting. With
        // plots of one tile at x = 0, 1 and 2 shifted by 1, the one from 2 is saved first, then 1,
        // then 0.
        const auto next = std::find_if(
            waiting.begin(), waiting.end(),
            [&waiting](const BatchPlot& plot)
            {
                const AreaBaseRect target = plot.object->getRect();
                return std::none_of(waiting.begin(), waiting.end(),
                                    [&](const BatchPlot& other)
                                    {
                                        const AreaBaseRect size = other.object->getRect();
                                        return other.object != plot.object &&
                                               target.overlaps({other.tile.x, other.tile.y, size.width, size.height});
                                    });
            });
        // If every waiting plot is blocked by another, the first is taken anyway. Each round thus
        // removes one entry and the loop ends.
        const auto chosen = next == waiting.end() ? waiting.begin() : next;
        const BatchPlot plot = *chosen;
        waiting.erase(chosen);
        makeAreabaseMove(plot.object, plot.tile, 0, true);
        plot.object->setMultiCheckEnabled(true);
        plot.object->setChecked(false);
        plot.object->setObjectHighlight(false);
    }
    GameMapEditLayer::saveToLocalFile();
    removeChildByTag(MapObjectTag::moveRing);
    batchActionCrossPressed();
}

void GameMap::batchActionCrossPressed()
{
    if (HUDLayer* const hud = hudOnScreen())
        hud->abandonBatchAction();
}

// Selling them

bool GameMap::batchSellSelectSeeds()
{
    // True means there was something to sell, not that it has been sold: the player may still have
    // to answer the window.
    if (m_batch.empty())
        return false;
    if (engine::UserDefaults::instance()->getBool(dontAskKey))
        sellBatchObjs();
    else
        QMCheckWindow::Show(sellQuestion, Zentik::localized("plot_edit_remove_prompt_content"), this,
                            Zentik::localized("plot_edit_remove_prompt_title"), Zentik::localized("placing_plot_ask"),
                            Zentik::localized("yes_button"));
    return true;
}

void GameMap::clickedButtonAtIndex(int index, QMCheckWindow*, bool ticked)
{
    // The tick is stored whichever button was pressed, and flushed at once so that it outlasts the
    // session. Index 0 sells; another index leaves the selection as it is.
    if (ticked)
    {
        engine::UserDefaults::instance()->setBool(dontAskKey, true);
        engine::UserDefaults::instance()->flush();
    }
    if (index == 0)
        sellBatchObjs();
}

void GameMap::sellBatchObjs()
{
    // The local list keeps the plots referenced while they are sold, and m_batch is already empty
    // should a sale lead back here. Plots that cannot be sold stay on the map but are no longer
    // selected.
    const std::vector<BatchPlot> plots = std::move(m_batch);
    m_batch.clear();
    for (const BatchPlot& plot : plots)
        if (plot.object->m_areaData->canSell())
            trySellObject(plot.object, true);
    m_movingObj = nullptr;
    m_moveStartArea = nullptr;
    if (HUDLayer* const hud = hudOnScreen())
        hud->setSellButtonEnabled(false);
}

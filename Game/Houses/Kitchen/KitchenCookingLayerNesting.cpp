/*
 * Lets the player craft a missing material in a panel of its own and then come back to the recipe
 * that needs it. A step down puts the front panel on m_panelStack, adds a tab for it and brings a
 * new panel up from below. Three things must stay in step: the panel stack, the controller's cook
 * stack and the tabs, whose tag less 50 is the index of their panel. The way back starts from a
 * tapped tab, a downward drag or a finished dish, and goes through popMenuItemSequenceCell in each
 * case.
 */
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Houses/Kitchen/CookingPanelParts.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/Kitchen/KitchenCookingLayer.h"
#include "Game/Houses/Kitchen/KitchenCookingSequenceCell.h"
#include "Game/Houses/Kitchen/KitchenLayer.h"
#include "Game/Houses/Kitchen/KitchenMakerPanel.h"
#include "Game/Houses/Kitchen/KitchenPanels.h"

#include <algorithm>

using engine::Parallel;
using engine::Point;
using engine::ScaleTo;
using engine::Sequence;

namespace
{
// Must equal the first value of m_nextCellTag, since the index of a panel is reckoned from it.
constexpr int firstCellTag = 50;
constexpr int shownCells = 3;
constexpr float cellSeconds = 0.2f;
constexpr float stackSeconds = 0.3f;  ///< in which a panel goes into the background or comes back
constexpr float frontSeconds = 0.45f; ///< in which one comes or goes from below
constexpr int autoSwitchNotice = 9527;
// The key must stay as it is spelt, or the notice would return for players who have ticked it
// away.
constexpr const char* showsNoticeFlag = "KitchenAtuoSwitchAlertNeedShow";

/// One slot is a little higher than a cell.
float getStep(const KitchenCookingSequenceCell& cell)
{
    return 1.05f * cell.getContentSize().height;
}
}

// A material is crafted

void KitchenCookingLayer::onMenuItemCraftMaterial(int index)
{
    const CookMaterial* const material = m_cookbook->getMaterialByIndex(index);
    const Cookbook* const recipe = kitchen::config().getCookbookByProductId(material->itemId);
    if (!recipe || !m_window)
        return;
    // Comes before openMaterialMakerPanel, which replaces m_cookbookId. The second value is the
    // amount still lacking: 5 needed and 2 owned give 3.
    kitchen::controller().pushCookStack(m_cookbookId,
                                        material->quantity - kitchen::controller().getMaterialNum(material->itemId));
    openMaterialMakerPanel(recipe);
    disableUIAndSchedule(frontSeconds);
    m_window->disableTouchAndSchedule();
}

void KitchenCookingLayer::openMaterialMakerPanel(const Cookbook* cookbook)
{
    if (!cookbook || !m_makerPanel)
        return;
    // The old panel is stacked and its tab made while m_cookbookId still names the old recipe.
    m_makerPanel->enableMenu(false);
    m_panelStack.emplace_back(m_makerPanel.get());
    addSequenceMenu(m_cookbookId, true);

    m_cookbook = cookbook;
    m_cookbookId = cookbook->getId();
    // Moves only the waiting panels. The new front panel is not among them and slides up from the
    // hidden place.
    placeStack(true);
    KitchenMakerPanel* const front = createMakerPanel(cookbook, false);
    front->setPosition(getHiddenPlace());
    m_root->addChild(front);
    front->runAction(engine::MoveTo::create(frontSeconds, m_basePlace));
    m_makerPanel = front;
    updateCookingInfo();
}

void KitchenCookingLayer::openStackMakerPanel()
{
    // A recipe may have gone since.
    std::erase_if(kitchen::controller().getCookStack(), [](const KitchenController::CraftRecord& record)
                  { return !kitchen::config().getCookbookById(record.m_nCookbookId); });
    // Panels and tabs are made in the order of the cook stack, so that their indexes match.
    // Loading is put off until goBackToPanel brings a panel to the front.
    for (const KitchenController::CraftRecord& record : kitchen::controller().getCookStack())
    {
        KitchenMakerPanel* const panel =
            createMakerPanel(kitchen::config().getCookbookById(record.m_nCookbookId), true);
        panel->enableMenu(false);
        m_panelStack.emplace_back(panel);
        m_root->addChild(panel);
        addSequenceMenu(record.m_nCookbookId, false);
    }
    placeStack(false);
}

// Goes from the newest panel to the oldest and halves each further step. With panels of equal
// height, the newest stands 0.18 of a height up at scale 0.7, the next 0.27 up at 0.55, the third
// 0.315 up at 0.475. The scale thus stays above 0.4 however many there are.
void KitchenCookingLayer::placeStack(bool moving)
{
    constexpr float rise = 0.18f; ///< parts of a panel's height
    constexpr float shrinking = 0.3f;
    float part = 1;
    float height = 0;
    float scale = 1;
    for (auto panel = m_panelStack.rbegin(); panel != m_panelStack.rend(); ++panel)
    {
        height += (*panel)->getMakerPanelHeight() * rise * part;
        scale -= shrinking * part;
        part /= 2;
        const Point place = m_basePlace + Point(0, height);
        if (moving)
            (*panel)->runAction(
                Parallel::create({engine::MoveTo::create(stackSeconds, place), ScaleTo::create(stackSeconds, scale)}));
        else
        {
            (*panel)->setPosition(place);
            (*panel)->setScale(scale);
        }
    }
}

Point KitchenCookingLayer::getHiddenPlace() const
{
    return m_basePlace - Point(0, m_window ? m_window->getPanelSize().height : 0);
}

// The column of tabs

KitchenCookingSequenceCell* KitchenCookingLayer::getCell(int tag) const
{
    // Null if no child has the tag or if it is another kind of menu item.
    return dynamic_cast<KitchenCookingSequenceCell*>(m_menu->childByTag(tag));
}

void KitchenCookingLayer::addSequenceMenu(int cookbookId, bool animate)
{
    const engine::Node* const back = getButton(ButtonBack);
    auto* const cell =
        KitchenCookingSequenceCell::create(cookbookId, {this, &KitchenCookingLayer::onMenuItemSequenceCell});
    if (!back || !cell)
        return;
    m_menu->addChild(cell, 0, m_nextCellTag++);
    // The counter has already moved on: the first tab gets 51 - 50 = slot 1, the fourth is held at
    // slot 3. placeCells then moves the older ones down.
    const int slot = std::min(m_nextCellTag - firstCellTag, shownCells);
    cell->setPosition(back->getPosition() + Point(0, static_cast<float>(slot) * getStep(*cell)));
    if (animate)
        cell->appear();
    placeCells();
}

void KitchenCookingLayer::placeCells()
{
    constexpr int dimmed = 100;
    constexpr int full = 255;
    const int newest = m_nextCellTag - 1;
    // The highest tag that is hidden. With four tabs, 50 to 53, it is 50, and the others take
    // slots 1 to 3. With one tab it is 49, so nothing is hidden.
    const int hidden = std::max(firstCellTag, m_nextCellTag - shownCells) - 1;
    for (int tag = firstCellTag; tag <= newest; ++tag)
        if (KitchenCookingSequenceCell* const cell = getCell(tag))
        {
            cell->setVisible(tag > hidden);
            cell->setAllItemsOpacity(tag == newest ? full : dimmed);
            // The hidden ones wait in the lowest place.
            const auto slot = static_cast<float>(std::max(1, tag - hidden));
            cell->runAction(engine::MoveTo::create(cellSeconds, getButton(ButtonBack)->getPosition() +
                                                                    Point(0, slot * getStep(*cell))));
        }
}

// The way back

void KitchenCookingLayer::onMenuItemSequenceCell(engine::Object* sender)
{
    auto* const cell = dynamic_cast<KitchenCookingSequenceCell*>(sender);
    if (!m_isBlocked && cell)
        popMenuItemSequenceCell(cell);
}

// Goes back to the panel of this tab and drops the tab with all newer ones. With tabs 50 to 52,
// tapping 51 leads to panel 1, removes 51 and 52 and makes 51 the next free tag.
void KitchenCookingLayer::popMenuItemSequenceCell(KitchenCookingSequenceCell* cell)
{
    const int tag = cell->getTag();
    goBackToPanel(tag - firstCellTag);
    for (int i = tag; i < m_nextCellTag; ++i)
        if (KitchenCookingSequenceCell* const gone = getCell(i))
        {
            // Its number goes to the next one at once.
            gone->setTag(-1);
            gone->disappear();
        }
    m_nextCellTag = tag;
    placeCells();
}

void KitchenCookingLayer::goBackToPanel(int index)
{
    if (index < 0 || index >= static_cast<int>(m_panelStack.size()) || !m_makerPanel)
        return;
    // With three waiting panels and index 1 this runs twice: the front panel and the newest
    // waiting one slide out, and panel 1 becomes the front. One record leaves the cook stack in
    // each round.
    while (index < static_cast<int>(m_panelStack.size()))
    {
        m_makerPanel->enableMenu(false);
        m_makerPanel->runAction(
            Sequence::create({engine::MoveTo::create(frontSeconds, getHiddenPlace()), engine::RemoveSelf::create()}));
        // m_makerPanel is only a weak reference. Once off the stack, the panel lives on as a child
        // of m_root.
        m_makerPanel = m_panelStack.back().get();
        m_panelStack.pop_back();
        kitchen::controller().popCookStack();
    }
    m_cookbook = m_makerPanel->getCookbook();
    m_cookbookId = m_makerPanel->getCookbookId();
    // True for panels rebuilt by openStackMakerPanel, which have not been at the front yet.
    if (!m_makerPanel->hasLoaded())
        m_makerPanel->lazyLoadInfo();
    m_makerPanel->enableMenu(true);
    m_makerPanel->restoreMenuItemsForMaterial();
    m_makerPanel->updateState();
    m_makerPanel->runAction(
        Parallel::create({engine::MoveTo::create(stackSeconds, m_basePlace), ScaleTo::create(stackSeconds, 1)}));
    updateCookingInfo();
    placeStack(true);
}

void KitchenCookingLayer::closePanelAfterMake(float)
{
    disableUIAndSchedule(frontSeconds);
    // The notice is shown only if there was a tab to go back to.
    if (KitchenCookingSequenceCell* const newest = getCell(m_nextCellTag - 1))
    {
        popMenuItemSequenceCell(newest);
        showAutoSwitchAlertIfNeed();
    }
}

void KitchenCookingLayer::checkScrollDistanceToMove()
{
    // A negative distance is a drag downwards. It is ignored while the buttons are blocked, when
    // layerStartMove answers for the window, or without a recipe to go back to.
    if (m_isBlocked || !m_window || m_window->layerStartMove() || m_scrollDistance >= 0 ||
        kitchen::controller().preCookbook() == -1)
        return;
    if (KitchenCookingSequenceCell* const newest = getCell(m_nextCellTag - 1))
        popMenuItemSequenceCell(newest);
    disableUIAndSchedule(frontSeconds);
}

// The notice that the panel went back by itself

void KitchenCookingLayer::showAutoSwitchAlertIfNeed()
{
    // Without a stored answer the notice is shown, and it keeps coming until the player ticks the
    // box.
    if (ServerStoredData::instance()->getBoolForKey(showsNoticeFlag, true))
        QMCheckWindow::Show(autoSwitchNotice, Zentik::localized("context_kitchen_auto_switch"), this,
                            Zentik::localized("title_kitchen_auto_switch"),
                            Zentik::localized("do_not_show_again_kitchen_auto_switch"),
                            Zentik::localized("button_kitchen_auto_switch"));
}

void KitchenCookingLayer::clickedButtonAtIndex(int, QMCheckWindow* window, bool ticked)
{
    // The button pressed makes no difference, only the tick does.
    if (window && window->getTag() == autoSwitchNotice && ticked)
        ServerStoredData::instance()->setBoolForKey(showsNoticeFlag, false);
}

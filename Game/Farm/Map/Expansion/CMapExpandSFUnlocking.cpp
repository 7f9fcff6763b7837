/*
 * Runs the gesture that unlocks the land: the hammer is dragged from its place and let go over the
 * lower part of the window. ccTouchBegan() picks the touched part and the finger, ccTouchMoved()
 * starts the unlocking once the tasks are done, and ccTouchEnded() either expands the land or puts
 * the hammer back. m_isDragging says that the hammer follows the finger, m_isUnlocking that a
 * release may expand. Around this, copies of the task icons fly to the hammer and a looping hand
 * shows the way.
 */
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Platform/Random.h"
#include "Engine/Platform/SteadyClock.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Expansion/CMapExpandSF.h"
#include "Game/Farm/Map/Expansion/ExpandHandlers.h"
#include "Game/Farm/Map/Expansion/ExpansionTasks.h"
#include "Game/Farm/Map/Expansion/GameMapExpand.h"
#include "Game/Farm/Map/NodeByTag.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Progress/Stories/CTaskListener.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <string_view>

using engine::Node;
using engine::Point;
using engine::Sprite;

namespace
{
constexpr int hammerBack = 1;
constexpr int flyingIcons = 3;
constexpr int iconPath = 1311; ///< and 100 for each further row
constexpr int iconsInScripts = 3;
constexpr int guideHandTag = 12256;

Point hammerPlace()
{
    return {0.2f * getWindow().width, 0.75f * getWindow().height};
}
}

// Dragging the hammer onto the land

bool CMapExpandSF::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // Tags of the touch areas, indexed by Part, so their order has to follow that enum.
    constexpr int touchAreas[PartCount] = {0, 21, 11};
    // Nowhere remains from a touch that hit nothing and so began the exit; touches after it are no
    // longer taken.
    if (m_touchedPart == Nowhere || m_isClosing)
        return false;
    // The touch is taken but m_finger stays, so the second finger's moves and release are ignored.
    if (m_isDragging) // another finger has the hammer
        return true;
    m_finger = touch->getId();
    m_touchedPart = Nowhere;
    m_isUnlocking = false;
    // The first hit wins, so where areas overlap the panel comes before the hammer and the hammer
    // before the target.
    for (const Part part : {TaskPanel, Hammer, Target})
    {
        Node* const root = m_parts[part].root;
        Node* const area = root->isVisible() ? ::getNodeByTag(root, touchAreas[part]) : nullptr;
        if (!area || !containsTouchLocation(touch, area))
            continue;
        m_touchedPart = part;
        playPart(part, "idle");
        if (part == Hammer)
        {
            m_isDragging = true;
            m_hammerStart = root->getPosition();
        }
        break;
    }
    constexpr int64_t secondTap = 400;
    if (m_touchedPart != Nowhere)
        return true;
    // With the panel opened at 10000, a touch outside at 10300 is harmless and one at 10400 closes
    // it.
    if (engine::SteadyClock::milliseconds() < m_openedAt + secondTap)
        m_touchedPart = TaskPanel; // a double tap on what opens it means one
    else
        playRemoveAnimationAndExit();
    return true;
}

void CMapExpandSF::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    constexpr float leash = 100;
    if (m_touchedPart != Hammer || touch->getId() != m_finger)
        return;
    // m_isUnlocking stays false until the icons have taken off, so an unfinished task is announced
    // here again on later moves.
    if (!m_isUnlocking)
        startUnlock();
    if (!m_isDragging)
        return;
    const Point point = convertTouchToNodeSpace(touch);
    // With a task still open the hammer goes no further than the leash from where it was grabbed.
    // Clearing m_isDragging stops it from following for the rest of this touch.
    if (!checkTasksCompleted(false) &&
        point.distance(m_hammerStart) > getApp()->getGraphicsContext()->adjustedScale(leash))
    {
        m_isDragging = false;
        abandonUnlock();
    }
    else
        m_parts[Hammer].root->setPosition(point);
}

void CMapExpandSF::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    constexpr float landBelow = 0.6f; ///< of the window's height
    if (m_isClosing || touch->getId() != m_finger)
        return;
    iconsHide();
    const Point point = touch->getLocation();
    putDownHammer();
    // In a window 1000 high, a release below 600 expands the land. It also takes m_isUnlocking, so
    // a drag with open tasks can't get here.
    if (m_isUnlocking && point.y < landBelow * getWindow().height)
        return unlockTile();
    if (m_touchedPart == Hammer)
        abandonUnlock();
    if (!isScripted())
        return checkIfShowTip(touch);
    if (currentScene() == SceneTypeDefault)
        showMaterialTip(touch);
    // Scripts hear of releases that unlocked nothing, with the point in window coordinates.
    runHandler(kOnTouchEnded, {static_cast<double>(point.x), static_cast<double>(point.y)});
}

void CMapExpandSF::ccTouchCancelled(engine::Touch* touch, engine::Event*)
{
    if (m_isClosing || touch->getId() != m_finger)
        return;
    iconsHide();
    // A cancelled touch never expands, however low the hammer is.
    putDownHammer();
    if (m_touchedPart == Hammer)
        abandonUnlock();
}

void CMapExpandSF::putDownHammer()
{
    constexpr float backFade = 0.5f;
    if (m_touchedPart != Hammer)
        return;
    m_isDragging = false;
    if (Node* const back = m_parts[Hammer].root->childByTag(hammerBack))
    {
        back->setVisible(true);
        back->runAction(engine::FadeIn::create(backFade));
    }
}

void CMapExpandSF::startUnlock()
{
    if (!checkTasksCompleted(true))
        return CGameMapHelper::showTopTipMessage(Zentik::localized("sf_expension_not_ready"));
    if (Node* const back = m_parts[Hammer].root->childByTag(hammerBack))
        back->setVisible(false);
    hideGuideAnimation();
    iconsFlyToHammer();
}

void CMapExpandSF::abandonUnlock()
{
    // Back to the fixed place and not to m_hammerStart, which only measures the leash.
    m_parts[Hammer].root->setPosition(hammerPlace());
    if (m_land)
        m_land->blinkTile(false);
    showGuideAnimation();
    runHandler(kOnBlinkTile, {false});
}

void CMapExpandSF::unlockTile()
{
    expand();
    // Set before the exit starts, so that it is already known while the panel closes.
    m_isDone = true;
    playRemoveAnimationAndExit();
}

void CMapExpandSF::expand()
{
    // A script with this handler takes over the whole expansion, costs included. A scripted panel
    // without it goes on with the story's task.
    if (isScripted() && m_handlers->has(kOnExpand))
        return runHandler(kOnExpand, {""});
    const TaskData* const task = getTask();
    if (!task)
        return;
    removeTodos(*m_story, -1, ExpansionKind::Piece);
    BarnController* const barn = controllers()->getBarnController();
    for (int row = 0; row < static_cast<int>(task->getSubTaskDataCount()); ++row)
    {
        const SubTaskData* const subTask = task->getSubTaskData(static_cast<unsigned>(row));
        const int item = getTaskItem(*subTask);
        // Already paid for with RC, so neither coins nor goods are taken.
        if (isSkippedByRc(*m_story, row))
            continue;
        // Coins are taken without asking for the balance, whereas goods leave the barn only when
        // it holds the full amount: with 3 of 5 nothing is deducted.
        if (std::string_view(subTask->getFilter()) == "coins")
            GlobalData::instance()->deductGold(subTask->getTotal());
        else if (std::string_view(subTask->getType()) == "current_barn" && item && barn->getProductData(item) &&
                 barn->getProductCount(item) >= subTask->getTotal())
            barn->deductProductFromStore(item, subTask->getTotal());
    }
    CTaskService::instance()->getListener()->linkToNextExpandTask(true);
    if (m_land)
        m_land->expand();
}

// What the tasks brought flies to the hammer

void CMapExpandSF::iconsFlyToHammer()
{
    constexpr float fade = 0.3f;
    constexpr float pause = 0.15f;
    constexpr uint8_t faint = 127;
    constexpr uint8_t opaque = 255;
    const int count = isScripted() ? iconsInScripts : getRowCount();
    Node* const holder = m_parts[Hammer].root->childByTag(flyingIcons);
    // Without a holder m_isUnlocking stays false, and releasing the hammer can't expand the land.
    if (!holder)
        return;
    m_isUnlocking = true;
    int flown = 0;
    for (int row = 0; row < count; ++row)
    {
        auto* const icon = dynamic_cast<Sprite*>(find(iconPath, row));
        if (!icon)
            continue;
        // 31, 32 and 33 for the three rows; iconsHide() builds the same tags to remove the copies.
        const int tag = 10 * flyingIcons + row + 1;
        auto* copy = static_cast<Sprite*>(holder->childByTag(tag));
        if (!copy)
        {
            copy = Sprite::create(icon->getDisplayFrame());
            holder->addChild(copy, 0, tag);
        }
        icon->runAction(engine::FadeTo::create(fade, faint));
        // Goes through world space, so that the copy starts exactly over its icon although their
        // parents differ.
        copy->setPosition(holder->convertToNodeSpace(icon->convertToWorldSpaceAR({})));
        copy->setScale(icon->getScale());
        copy->setOpacity(faint);
        copy->runAction(engine::FadeTo::create(fade, opaque));
        const engine::Size& size = copy->getContentSize();
        const auto anywhere = [](float length)
        {
            // At least 1, because a length below 1 would otherwise make the remainder divide by
            // zero.
            const int points = std::max(static_cast<int>(length), 1);
            return static_cast<float>(engine::Random::next() % points - points / 2);
        };
        // flown counts just the icons found, so a row without one causes no pause. The third copy
        // waits 0.3 seconds and arrives after 0.6.
        copy->runAction(
            engine::Sequence::create({engine::Delay::create(pause * static_cast<float>(flown++)),
                                      engine::MoveTo::create(fade, {anywhere(size.width), anywhere(size.height)})}));
    }
}

void CMapExpandSF::iconsHide()
{
    constexpr float fade = 0.5f;
    constexpr uint8_t opaque = 255;
    Node* const holder = m_parts[Hammer].root->childByTag(flyingIcons);
    // Covers all rows without asking how many flew: bringing back an opaque icon or removing an
    // absent copy does no harm.
    for (int row = 0; row < iconsInScripts; ++row)
    {
        if (Node* const icon = find(iconPath, row))
            icon->runAction(engine::FadeTo::create(fade, opaque));
        if (holder)
            holder->removeChildByTag(10 * flyingIcons + row + 1);
    }
}

// The hand that shows the way

void CMapExpandSF::showGuideAnimation()
{
    // The hand is built once; afterwards its node is merely shown or hidden while the loop stays
    // attached.
    if (Node* const guide = childByTag(guideHandTag))
        guide->setVisible(true);
    else
        playGuideAnimation();
}

void CMapExpandSF::hideGuideAnimation()
{
    if (Node* const guide = childByTag(guideHandTag))
        guide->setVisible(false);
}

void CMapExpandSF::playGuideAnimation()
{
    using namespace engine;
    constexpr float largeScale = 1.5f;
    constexpr float pause = 0.3f;
    Node* const hammer = m_parts[Hammer].root;
    if (!hammer)
        return;
    const Size& size = hammer->getContentSize();
    const Point start = convertToNodeSpace(hammer->convertToWorldSpace({0.7f * size.width, 0.2f * size.height}));
    // Straight down or up to half the window's height, which is below the 0.6 that ccTouchEnded()
    // asks for, so the hand shows a release that would count.
    const Point end(start.x, convertToNodeSpace({0, getWindow().height / 2}).y);
    // A parent of its own lets the guide be hidden without touching the hand, whose opacity the
    // loop keeps changing.
    Node* const guide = Node::create();
    addChild(guide, 0, guideHandTag);
    Sprite* const hand = getApp()->getTextureManager()->spriteWithFrameNameSafe("noviceguide_hand.png");
    hand->setPosition(start);
    hand->setScale(largeScale);
    guide->addChild(hand, BIGGER_ZORDER);
    // One round takes 4.3 seconds, the last 2 of them spent going back to the start faded out and
    // growing to the large scale again.
    hand->runAction(RepeatForever::create(
        Sequence::create({Parallel::create({ScaleTo::create(0.5f, 1), FadeIn::create(pause)}), Delay::create(pause),
                          MoveTo::create(1, end), Delay::create(pause), FadeOut::create(0.2f),
                          Parallel::create({MoveTo::create(2, start), ScaleTo::create(2, largeScale)})})));
}

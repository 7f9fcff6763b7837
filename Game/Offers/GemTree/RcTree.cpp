/*
 * Runs the tree's cycle on the farm: it grows, ripens, is collected and grows again until no times
 * are left. The product, the deadline and the times used live in the shared RcTreeData, from which
 * this object derives its state, animation and bubble captions. startRcTreeCollectCountDown picks
 * the state, a callback every second counts towards the deadline, and touchDecoraiton turns a tap
 * into a collection, a renewal offer or a bubble. The layout must be loaded before a state is set
 * or captions are added, as both use its parts.
 */
#include "Game/Offers/GemTree/RcTree.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Common/Util/TimeLeft.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/PromotionParts.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Animation/CRewardAnimator.h"
#include "Game/UI/Animation/CollectRewardData.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>

namespace
{
// The tag and the two sequence names below must match those in the layout file.
constexpr int bubbleTag = 7;
constexpr const char* growing = "prepare";
constexpr const char* ripe = "start";

bool isAtHome()
{
    return GlobalData::instance()->isMyFarm();
}
}

RcTree::RcTree(AreaData* record) : CollectableDecoration(record)
{
    initRcTreeCCB();
    removeCollectOrCleanSprite();
    initDecorationState();
    addBubbleContent();
}

RcTree::~RcTree()
{
    // Withdraws only its own registration; a delegate set by someone else in the meantime stays.
    if (m_animations && m_animations->getDelegate() == this)
        m_animations->setDelegate(nullptr);
}

RcTreeData* RcTree::getTree()
{
    return controllers()->getPromotionController()->getRcTreeData();
}

const RcTreeSetting* RcTree::getSetting()
{
    const RcTreeData* const tree = getTree();
    return tree ? tree->getRcTreeSetting() : nullptr;
}

int RcTree::getTimesLeft()
{
    const RcTreeSetting* const setting = getSetting();
    // A setting implies a tree, so getTree() needs no second check. With 5 times allowed and 2
    // used the result is 3; without an offer it is 0, which callers treat like a used-up tree.
    return setting ? setting->getCollectTimes() - getTree()->getHaveCollectTimes() : 0;
}

// The display

void RcTree::initRcTreeCCB()
{
    if (m_baseSprite)
        m_baseSprite->setVisible(false);
    const RcTreeData* const tree = getTree();
    const std::string id = std::to_string(tree ? tree->getProductId() : 0);
    const std::string path = QMUtils::getResourcePath() + "/" + id + "/" + id;
    getApp()->getTextureManager()->loadTextureSheet((path + ".plist").c_str());
    const MapObjectLayout layout = loadMapObjectLayout(path + ".ccbi", this);
    // Without a layout there is no bubble or root to fetch, which is why other methods test m_tip,
    // m_root and m_animations before use.
    if (!layout.root)
        return;
    m_animations = layout.animations;
    if (m_animations)
        m_animations->setDelegate(this);
    layout.root->setPosition(m_baseSprite ? m_baseSprite->getPosition()
                                          : engine::Point(static_cast<float>(m_areaData->getOffsetX()),
                                                          static_cast<float>(m_areaData->getOffsetY())));
    addChild(layout.root);
    m_root = layout.root;
    m_tip = layout.root->childByTag(bubbleTag);
}

void RcTree::run(const char* sequence)
{
    if (m_animations)
        m_animations->runAnimationsForSequenceNamed(sequence);
}

void RcTree::completedAnimationSequenceNamed(const char*)
{
    // Keeps the animation looping by starting the sequence for the current state again. In the
    // invalid state, or away from home, nothing restarts and the tree comes to rest.
    if (isAtHome() && m_decorationState == DecorationStateCanCollectable)
        run(ripe);
    else if (isAtHome() && m_decorationState == DecorationStateHaveCollectabled)
        run(growing);
}

// The bubble

std::string RcTree::getTimesLeftText()
{
    return getOfferText("rctree_tip_left_time", std::to_string(getTimesLeft()));
}

void RcTree::addBubbleContent()
{
    if (!m_tip)
        return;
    // restartWorking fills the same bubble again, so the old captions must go or the new ones
    // would lie on top of them.
    m_tip->removeAllChildren();
    const char* const font = CFontManager::shareFontManager()->getBodyTextFont(false).fontFile;
    const int fontSize = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(13));
    const engine::Size& size = m_tip->getContentSize();
    // Height and width are fractions of the bubble: in one of 200 by 100, the name is placed at
    // (100, 80) with a width of 180.
    const auto add = [&](const std::string& text, float height, float width)
    {
        return addCaption(m_tip.get(), text, {font, fontSize, {115, 24, 13}}, {size.width / 2, height * size.height},
                          width * size.width);
    };
    add(m_areaData->getName(), 0.8f, 0.9f);
    m_timesLabel = add(getTimesLeftText(), 0.525f, 0.9f);
    m_timeLabel = add(getCollectRemainTime(), 0.25f, 0.7f);
}

void RcTree::updateCountTimeLabelState()
{
    if (m_timesLabel)
        m_timesLabel->setString(getTimesLeftText());
    if (m_timeLabel)
        m_timeLabel->setString(getCollectRemainTime());
}

bool RcTree::showBubble()
{
    // Opens only while the tree is growing, as the captions tell the time still to wait.
    if (!m_tip || m_tip->isVisible() || m_decorationState != DecorationStateHaveCollectabled)
        return false;
    m_tip->setVisible(true);
    return true;
}

bool RcTree::hideBubble()
{
    // Refuses once the state is ripe, so callers have to hide the bubble before they switch to
    // that state.
    if (!m_tip || !m_tip->isVisible() ||
        (m_decorationState != DecorationStateHaveCollectabled && m_decorationState != DecorationStateInvalid))
        return false;
    m_tip->setVisible(false);
    return true;
}

// Growing

void RcTree::initDecorationState()
{
    if (isAtHome())
        startRcTreeCollectCountDown();
}

void RcTree::startRcTreeCollectCountDown()
{
    if (!getSetting())
        return;
    m_secondsLeft = 0;
    if (getTimesLeft() <= 0)
        return setDecorationState(DecorationStateInvalid);
    // With a deadline of 1000 and a server time of 940, 60 seconds are left and the tree grows;
    // from 1000 on the result is 0 and it is ripe. The timer is not started here: callers do that
    // with countDown.
    m_secondsLeft = std::max<int64_t>(0, getTree()->getCollectDeadline() - getServerSeconds());
    setDecorationState(m_secondsLeft > 0 ? DecorationStateHaveCollectabled : DecorationStateCanCollectable);
}

void RcTree::setDecorationState(int state)
{
    m_decorationState = state;
    // The invalid state starts no sequence of its own.
    if (state == DecorationStateHaveCollectabled)
        run(growing);
    if (state != DecorationStateCanCollectable)
        return;
    if (m_root)
        m_root->setVisible(true);
    run(ripe);
}

std::string RcTree::getCollectRemainTime()
{
    const RcTreeData* const tree = getTree();
    // More than a getter: it also sets m_secondsLeft afresh from the server time, so a late or
    // skipped tick is made up for. Past the deadline the value is negative.
    m_secondsLeft = tree ? tree->getCollectDeadline() - getServerSeconds() : 0;
    return getClockText(m_secondsLeft);
}

void RcTree::countDown(bool on)
{
    // Removes the old timer first, so repeated calls with true never leave two running.
    unschedule({this, &RcTree::updateRcTreeCollectCountTime});
    if (on)
        schedule({this, &RcTree::updateRcTreeCollectCountTime}, 1);
}

void RcTree::updateRcTreeCollectCountTime(float)
{
    // The decrement keeps the count going without a time label; with one, the update below
    // replaces it by the real difference. At 1 the tick still updates the captions, and at 0 it
    // ends the growing.
    if (m_secondsLeft-- > 0)
        return updateCountTimeLabelState();
    // Must come before the state changes, because hideBubble does nothing for a ripe tree.
    hideBubble();
    countDown(false);
    setDecorationState(getTimesLeft() > 0 ? DecorationStateCanCollectable : DecorationStateInvalid);
}

void RcTree::restartWorking()
{
    removeCollectOrCleanSprite();
    // Works out the state from the renewed times first; showBubble and the timer below both depend
    // on it.
    initDecorationState();
    addBubbleContent();
    showBubble();
    countDown(m_decorationState == DecorationStateHaveCollectabled);
}

void RcTree::onEnter()
{
    Ornament::onEnter();
    if (m_animations)
        m_animations->setDelegate(this);
    resume();
}

/// Time has passed, and the player may have renewed the tree, while it or its farm was away.
void RcTree::resume()
{
    // Sets the state and the seconds left anew from the deadline, before the next line decides
    // whether a timer is needed.
    initDecorationState();
    countDown(isAtHome() && m_decorationState == DecorationStateHaveCollectabled);
}

void RcTree::onExit()
{
    // Nothing is lost by stopping: the deadline stays in RcTreeData, and resume counts from it
    // again.
    countDown(false);
    Ornament::onExit();
}

// Taps

bool RcTree::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    if (Ornament::ccTouchBegan(touch, event))
        return true;
    // A touch the base class doesn't claim closes the bubble, and false leaves that touch to
    // others.
    hideBubble();
    return false;
}

void RcTree::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    Ornament::ccTouchMoved(touch, event);
}

void RcTree::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    if (!touchMoved && isAreaBaseTouched(touch))
        touchDecoraiton();
    // Goes straight to AreaBase, past Ornament, unlike the two touch methods above.
    AreaBase::ccTouchEnded(touch, event);
}

void RcTree::touchDecoraiton()
{
    GameMap* const map = mapOnScreen();
    if (!isAtHome() || !map)
        return;
    map->setLastTapedItem(this);
    if (map->getState() == GameMapState_normal)
    {
        // Tested before ripeness, so a used-up tree leads to the renewal panel whatever its state.
        // This and the collection return early and don't select the tree on the map.
        if (getTimesLeft() <= 0)
            return GameScene::sharedInstance()->showRcTreeRenewalLayer();
        if (m_decorationState == DecorationStateCanCollectable)
            return collectRcAction();
        // False here mostly means that the bubble is already open; a further tap then shows the
        // name instead.
        if (showBubble())
            run(growing);
        else
            showTextAnimation(m_areaData->getName().c_str(), false, false);
    }
    map->onMapObjSelected(this);
}

void RcTree::collectRcAction()
{
    const RcTreeSetting* const setting = getSetting();
    if (!setting)
        return;
    CollectRewardData reward;
    reward.kind = COLLECT_REWARD_DATA_RC;
    reward.amount = setting->getCollectRCEveryTime();
    CRewardAnimator::addFloatMessage(this, "RC", reward.amount);
    CRewardAnimator::addReward(reward, true);
    m_secondsLeft = setting->getCollectInterval();
    // The new deadline is counted from now, not from the old one: collecting at 5000 with an
    // interval of 300 gives 8 minutes' worth of nothing extra, just 5300.
    getTree()->setCollectDeadline(getServerSeconds() + setting->getCollectInterval());
    controllers()->getPromotionController()->collectRcTree();
    controllers()->getCollectableDecorationManager()->collectRcTreeAction();
    // Comes last, so that it reads the deadline set above and the times left after both
    // controllers have acted.
    wait();
}

void RcTree::wait()
{
    const bool hasMore = getTimesLeft() > 0;
    if (!hasMore)
        hideBubble();
    setDecorationState(hasMore ? DecorationStateHaveCollectabled : DecorationStateInvalid);
    updateCountTimeLabelState();
    // Needed for the last collection, where setDecorationState plays nothing. The sequence then
    // runs once, as completedAnimationSequenceNamed doesn't repeat it in the invalid state.
    run(growing);
    countDown(hasMore);
}

/*
 * Shows a decoration's state as an effect, a bubble or a picture, and turns taps into a cleaning
 * at a neighbour's or an info layer at home. initDecorationState takes the state from the data
 * record into m_decorationState, and setDecorationState picks what to draw. A visitor's tap is
 * checked against the neighbour's limit and then the player's own before the state becomes
 * collectable. When the "start" sequence ends, the rewards fly off and "finish" follows. The
 * animation manager calls back into this object, so its delegate is set and cleared with the
 * scene.
 */
#include "Game/Objects/CollectingDecorations/CollectableDecoration.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CollectingDecorations/CleanEffect.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/Popups/BubbleAboveArea.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/UI/Animation/CRewardAnimator.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"

#include <algorithm>
#include <string_view>

using engine::Node;

namespace
{
CollectableDecorationController& decorations()
{
    return *controllers()->getCollectableDecorationManager();
}

bool isVisiting()
{
    return GlobalData::instance()->isNeighbor();
}
}

CollectableDecoration::CollectableDecoration(AreaData* record) : Ornament(record)
{
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    textures->loadTextureSheet("general.plist");
    textures->loadTextureSheetToTexSet("cleandec.plist");
    // Without a record there is nothing to look up, and the state stays DecorationStateInvalid.
    if (!record)
        return;
    downlaodRewardIco();
    initDecorationState(decorations().getMapDecorationData(getObjectId()));
}

CollectableDecoration::~CollectableDecoration()
{
    // The manager is shared and may outlive this object, so it must not keep a pointer to it.
    if (m_cleanAnimations)
        m_cleanAnimations->setDelegate(nullptr);
}

void CollectableDecoration::onEnter()
{
    Ornament::onEnter();
    // The manager is kept while the decoration is off the scene, so the delegate that onExit
    // cleared has to be put back.
    if (m_cleanAnimations)
        m_cleanAnimations->setDelegate(this);
}

void CollectableDecoration::onExit()
{
    if (m_cleanAnimations)
        m_cleanAnimations->setDelegate(nullptr);
    Ornament::onExit();
}

void CollectableDecoration::downlaodRewardIco()
{
    // Upgradable kinds leave their icons to the scripts. The others need a config, and a kind
    // without one downloads nothing.
    if (isUpgradable())
        CLuaHelper::executeGlobalFunction("decoration_upgrades/controller.lua", "Decoration_downloadIcons", {getId()});
    else if (CollectableDecorationConfig* const config = decorations().getDecorationRewards(getId()))
    {
        CRewardAnimator::downloadResources(config->getCollectDecorationRewards());
        CRewardAnimator::downloadResources(config->getHelpNeighborRewards());
    }
}

// The state, and how it shows

void CollectableDecoration::initDecorationState(CollectableDecorationData* data)
{
    // Without data, or during construction, the state is invalid, for which neither the owner nor
    // a visitor sees an effect or a bubble.
    m_decorationState =
        data && !m_areaData->isUnderConstruction() ? data->getDecorationState() : DecorationStateInvalid;
    const CleanDecorationPlayerData* const cleaner =
        data ? decorations().getCleanDecorationPlayerData(data->getCleanPlayerSnsid()) : nullptr;
    // A record with little more than a name can't fill a player, so the global data is asked by
    // uid instead.
    if (cleaner)
        m_cleanPlayer = cleaner->isLessData() ? GlobalData::instance()->getUserDataByUid(cleaner->uid.c_str())
                                              : cleaner->createPlayerData();
    setDecorationState(m_decorationState);
}

void CollectableDecoration::setDecorationState(int state)
{
    // At home only the collectable state draws anything. m_decorationState isn't touched, so
    // objectDetached can pass it in again to redraw.
    if (isVisiting())
        showStateToVisitor(state);
    else if (state == DecorationStateCanCollectable)
        showReadyToCollect();
}

// A cleaned decoration shines. A cleanable one gets its bubble only while the player has cleanings
// left on this farm. The horn is for farms of real players who are no buddies, and only until the
// player has cleaned something there.
void CollectableDecoration::showStateToVisitor(int state)
{
    const PlayerData* const neighbor = GlobalData::instance()->getCurrentNeighbour();
    if (state == DecorationStateCanCollectable)
        showCleanEffectPanel(true, "finish");
    else if (state == DecorationStateCanClean && decorations().canCleanCollectableDecoInNeighbor())
        displayCleanBubble();
    else if (state == DecorationStateCannotClean && !decorations().checkHaveCleanedInNeighbor() && neighbor &&
             !neighbor->isBuddy() && !QMGameStateManager::sharedManager()->isInNPC())
        displayHornBubble();
}

void CollectableDecoration::showReadyToCollect()
{
    // The old marker goes even when this isn't the player's own farm; the effect and the reward
    // follow only there.
    removeCollectOrCleanSprite();
    if (!GlobalData::instance()->isMyFarm())
        return;
    showCleanEffectPanel(true, "finish");
    CollectRewardData upgraded;
    // At most one of them is shown, and a known cleaner comes before the reward. An upgradable
    // kind shows no reward when the scripts have none.
    if (m_cleanPlayer)
        addCleanPlayerImage(m_cleanPlayer);
    else if (!isUpgradable())
        addCollectRewardBubble(getDisplayedCollectedReward());
    else if (getUpgradableDecoReward(getObjectId(), true, upgraded))
        addCollectRewardBubble(&upgraded);
}

PlayerData* CollectableDecoration::getCleanPlayer()
{
    return m_cleanPlayer;
}

bool CollectableDecoration::isCanCollect()
{
    return m_decorationState == DecorationStateCanCollectable || Ornament::isCanCollect();
}

BubbleAboveArea* CollectableDecoration::getBubble()
{
    // Made on first use and then kept. The cast gives the callback the class that
    // &Ornament::AreaOnClicked belongs to.
    if (!m_bubble)
    {
        m_bubble = engine::Ref<BubbleAboveArea>::adopt(new BubbleAboveArea);
        m_bubble->init("0", m_baseSprite, {static_cast<Ornament*>(this), &Ornament::AreaOnClicked},
                       "bubble_collect.png");
    }
    return m_bubble;
}

void CollectableDecoration::newSetIconImage(const char* path, Node* bubble)
{
    constexpr float part = 0.6f;
    engine::Sprite* const icon =
        path && bubble ? getApp()->getTextureManager()->spriteWithFileNameSafeToTexSet(path, true) : nullptr;
    if (!icon)
        return;
    // Reached only with a loaded icon, so a bubble whose picture isn't there yet keeps its waiting
    // animation.
    FX::delWaittingAnimation(bubble);
    const engine::Size room = bubble->getContentSize();
    const engine::Size size = icon->getContentSize();
    icon->setPosition(room.width * (isVisiting() ? 0.5f : 0.8f), room.height * (isVisiting() ? 0.55f : 0.2f));
    // The icon keeps its proportions and takes at most 0.6 of the bubble either way: in a bubble
    // of 100 by 80, an icon of 50 by 20 gets 0.6 * min(2, 4) = 1.2 and becomes 60 by 24.
    icon->setScale(part * std::min(room.width / size.width, room.height / size.height));
    // Taking away the icon with the same tag first keeps repeated calls from stacking pictures.
    bubble->removeChildByTag(MapObjectTag::bubbleIcon);
    bubble->addChild(icon, 1, MapObjectTag::bubbleIcon);
}

void CollectableDecoration::rotateObject()
{
    AreaBase::rotateObject();
    Node* const icon = m_bubble ? m_bubble->getItemIcon() : nullptr;
    // Only the sign changes, so a second turn restores the icon and its size stays.
    if (icon)
        icon->setScaleX(-icon->getScaleX());
}

void CollectableDecoration::objectAttached(AreaBase* base)
{
    Ornament::objectAttached(base);
    // On a base the decoration drops its own marker and effect. The state itself is kept for
    // objectDetached to show again.
    removeCollectOrCleanSprite();
    setAnimationVisibleFalse();
}

void CollectableDecoration::objectDetached()
{
    setDecorationState(m_decorationState);
    Ornament::objectDetached();
}

// The effect

void CollectableDecoration::showCleanEffectPanel(bool shown, const char* sequence)
{
    // Built by the first call that shows it; hiding never creates it. The pointer is weak, so if
    // the picture takes the effect with it, the next showing call builds a new one.
    if (!m_cleanEffect && shown)
        m_cleanEffect = addCleanEffect(m_baseSprite, this, m_cleanAnimations);
    // addCleanEffect sets the manager whenever it returns an effect, so after this check
    // m_cleanAnimations needs no test of its own.
    if (!m_cleanEffect)
        return;
    m_cleanEffect->setVisible(shown);
    if (sequence)
        m_cleanAnimations->runAnimationsForSequenceNamed(sequence);
}

void CollectableDecoration::setAnimationVisibleFalse()
{
    if (m_cleanEffect)
        m_cleanEffect->setVisible(false);
}

void CollectableDecoration::completedAnimationSequenceNamed(const char* name)
{
    if (!m_cleanEffect)
        return;
    const bool isFinish = std::string_view(name) == "finish";
    if (isVisiting() && std::string_view(name) == "start")
    {
        // The rewards leave when the cleaning has played to its end. The shine follows only if the
        // effect hasn't been hidden meanwhile, as objectAttached does.
        startFlyToBarnGiftAction(false);
        if (m_cleanEffect->isVisible())
            m_cleanAnimations->runAnimationsForSequenceNamed("finish");
    }
    else if (m_decorationState != DecorationStateCanCollectable)
        setAnimationVisibleFalse();
    else if (isFinish)
        m_cleanAnimations->runAnimationsForSequenceNamed("finish");
}

// Taps

bool CollectableDecoration::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    return Ornament::ccTouchBegan(touch, event);
}

void CollectableDecoration::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    Ornament::ccTouchMoved(touch, event);
}

void CollectableDecoration::AreaOnClickedAtHome()
{
    const GameMap* const map = mapOf(this);
    if (!map)
        return;
    const int state = map->getState();
    // In other map states the tap keeps the meaning that Ornament gives it, even with a reward
    // waiting.
    if (m_decorationState == DecorationStateCanCollectable &&
        (state == GameMapState_normal || state == GameMapState_storage))
        CLuaHelper::executeGlobalFunction("common/ui/BuddyFertilizeInfoLayer.lua", "showBuddyCleanDecoInfoLayer");
    else
        Ornament::AreaOnClickedAtHome();
}

void CollectableDecoration::AreaOnClickedInNeighbor()
{
    PlayerData* const neighbor = GlobalData::instance()->getCurrentNeighbour();
    // The child goes first: once it has handled the tap, this decoration must not react as well.
    if (!mapOf(this) || handleCleanOrCollectChildCollectable() || !neighbor)
        return;
    const int count = decorations().getCleanCountBySNSID(GlobalData::instance()->getPlayerData()->getUid().c_str());
    // Checked before the state, so a player who has used up this farm's cleanings gets the tip on
    // any decoration. With a maximum of 3, a count of 2 still leads to clean(3, 3), a count of 3
    // only to the tip.
    const int most = neighbor->getBuddyCleanDecoMaxCount();
    if (count >= most)
        return floatText(Zentik::localized("collect_deco_tip_helped1"));
    if (m_decorationState == DecorationStateCanClean)
        return clean(count + 1, most);
    if (m_decorationState == DecorationStateCanCollectable)
    {
        // Somebody has cleaned it already. If the name isn't known, the tap has no effect.
        if (const char* const name = decorations().getTodayCleanerName(getObjectId()))
            floatText(getApp()->getLocalizationManager()->getStringWithString("collect_deco_tip_helped2", name));
        return;
    }
    // What is left for the horn is a farm of no buddy, and only the first tap. Later ones go to
    // Ornament.
    if (m_decorationState != DecorationStateCannotClean || neighbor->isBuddy() || m_isHornClicked)
        return Ornament::AreaOnClickedInNeighbor();
    onHornClicked();
    m_isHornClicked = true;
}

void CollectableDecoration::floatText(const char* text)
{
    QMAnimation::showAnimatedLabel(text, getAnimationPosition(), {255, 255, 255}, GameScene::sharedInstance());
}

/// Both counts are for the neighbour's farm.
void CollectableDecoration::clean(int count, int most)
{
    // The caller has checked the neighbour's limit; this one is the player's own. It comes before
    // anything is changed or announced, so a refused cleaning leaves no trace.
    if (decorations().getCleanedTimes() >= decorations().getLimitTimes())
        return showTextAnimation(Zentik::localized("collectable_decoration_out_limit"), false, false);
    CQMEventCenter* const events = getApp()->getEventCenter();
    decorations().setCleanedTimes(decorations().getCleanedTimes() + 1);
    events->sigCleanTimeChanged(decorations().getCleanedTimes());
    // Adds the player to today's cleaners, which canCleanCollectableDecoInNeighbor counts below.
    // Called after that check, the last allowed cleaning would go unnoticed.
    decorations().setHaveCleanNeighbor(getObjectId());
    events->sigBuddyCleanDecoCountChanged(count, most);

    startRewardAnimationIsCollectNotHelp(false);
    // completedAnimationSequenceNamed repeats "finish" only in this state; without the change the
    // shine would vanish after one round.
    m_decorationState = DecorationStateCanCollectable;
    removeCollectOrCleanSprite();
    controllers()->getCombineController()->displayCollectableDecorationState(this);
    // That was the last cleaning allowed here, so the other decorations must stop inviting the
    // player.
    if (!decorations().canCleanCollectableDecoInNeighbor())
        decorations().removeAllDecorationLogoSpriteOnMap();
}

/*
 * Shows the current gift of the online gift chain, either with a countdown or ready to be claimed,
 * and pays it out. initUI builds the whole panel from the controller's state and is used both by
 * init and by rebuild, which swaps in the next gift without leaving the stage. Closing and moving
 * on both run through the "finish" animation; when it ends, m_isClaiming decides between
 * rebuilding and closing. That flag and m_isClosing also keep claims and closes from overlapping.
 */
#include "Game/Daily/OnlineGifts/CGettingOnlineGiftPackageLayer.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Daily/OnlineGifts/COnlineGiftPackageLayer.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/CRewardAnimator.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/IconNodeUtil.h"

#include <string_view>

using engine::Node;
using Zentik::localized;

namespace
{
// takeReward uses it to find the icon that showReward placed, as the start of the flight and to
// remove it.
constexpr int iconTag = 1;

COnlineGiftPackageController& gifts()
{
    return *COnlineGiftPackageController::getInstance();
}

/// 0 for a currency.
int getItemId(const OnlineReward& reward)
{
    return std::atoi(reward.item.c_str());
}

// Barn goods are collected through CRewardAnimator in takeReward, other rewards are paid directly.
// An id without store data counts as not for the barn.
bool isForBarn(const OnlineReward& reward)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(getItemId(reward));
    return item && (item->getType() == "products" || item->getType() == "fishing");
}
}

CGettingOnlineGiftPackageLayer* CGettingOnlineGiftPackageLayer::create()
{
    return engine::make<CGettingOnlineGiftPackageLayer>();
}

CGettingOnlineGiftPackageLayer::CGettingOnlineGiftPackageLayer() : CBaseLayer("CGettingOnlineGiftPackageLayer") {}

CGettingOnlineGiftPackageLayer::~CGettingOnlineGiftPackageLayer() = default;

// Building

bool CGettingOnlineGiftPackageLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    MaskLayer* const mask = MaskLayer::node();
    mask->setIsCloseButtonEnabled(false);
    setMask(mask);
    addChild(mask, -1);
    return initUI();
}

bool CGettingOnlineGiftPackageLayer::initUI()
{
    // Read once for each build, so that the layout, colours, texts and button agree even if the
    // gift becomes ready meanwhile. refreshLayer relies on it describing what is on show.
    m_isReady = gifts().isPrepared();
    Node* const panel = addPanelLayout(*this, m_isReady ? "boxUI_finish.ccbi" : "boxUI_undone.ccbi", m_animations);
    if (!panel)
        return false;
    setPanel(panel);
    initLabels();
    // Without a current gift there is nothing to present: init then fails, and rebuild closes the
    // panel.
    if (!initReward())
        return false;
    initMenu();
    // While waiting, a tap outside may dismiss the panel; with a gift ready to claim it does not.
    setOutClickCloseEnabled(!m_isReady);
    // Set here and not in onEnter, because a rebuild loads a new layout while the panel is on
    // stage and onEnter does not run again.
    m_animations->setDelegate(this);
    // A rebuild arrives with m_isClaiming still true. Unless it is cleared, the next gift could be
    // neither claimed nor closed.
    m_isClaiming = false;
    m_isClosing = false;
    return true;
}

/// The next gift takes the place of the one that was claimed.
void CGettingOnlineGiftPackageLayer::rebuild(float)
{
    // Detached first, so that the old layout cannot report another finished sequence while it is
    // being replaced.
    m_animations->setDelegate(nullptr);
    getPanel()->removeFromParent();
    // onEnter starts this sequence on first showing; a rebuild has to do it itself.
    if (initUI())
        m_animations->runAnimationsForSequenceNamed("start");
    else
        GameScene::sharedInstance()->closeGettingOnlineGiftPackageLayer();
}

void CGettingOnlineGiftPackageLayer::initLabels()
{
    CFontManager* const fonts = CFontManager::shareFontManager();
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    CFontManager::fontConfig title = fonts->getPanelTitleFont(static_cast<int>(graphics->adjustedScale(22)), false);
    title.color = m_isReady ? engine::Color3B{213, 102, 20} : engine::Color3B{3, 118, 24};
    // The title is written twice, the second time in a brighter colour and moved by a scaled 1.5
    // on both axes, which gives the letters an edge. The second caption is made only if the first
    // one succeeded, as it takes its position from it.
    if (engine::Label* const front = addCaption(m_nodes.get("title"), localized("online_gift_panel_title"), title))
    {
        title.color = m_isReady ? engine::Color3B{246, 203, 0} : engine::Color3B{146, 230, 59};
        const float offset = graphics->adjustedScale(1.5f);
        engine::Label* const back = addCaption(m_nodes.get("title"), localized("online_gift_panel_title"), title);
        back->setPosition(front->getPosition() + engine::Point(offset, offset));
    }
    // A gift that is ready has no countdown, so the remaining captions belong to the waiting
    // layout alone.
    if (m_isReady)
        return;
    CFontManager::fontConfig subTitle = fonts->getDialogTitleFont();
    subTitle.size = static_cast<int>(graphics->adjustedScale(11));
    addCaption(m_nodes.get("subTitle"), localized("online_gift_panel_subtitle"), subTitle);
    CFontManager::fontConfig time = fonts->getBodyTextFont(true);
    time.size = static_cast<int>(graphics->adjustedScale(15));
    // The zeros stand in until setCountingDown delivers the first real time.
    m_countDown = addCaption(m_nodes.get("countingDown"), "00:00", time);
}

bool CGettingOnlineGiftPackageLayer::initReward()
{
    COnlineGiftPackageData* const chain = gifts().getOnlineGiftPackageData();
    const COnlineGiftPackageConfig* const step =
        chain->getOnlineGiftPackageConfigById(chain->getCurrentGiftPackageId());
    if (!step)
        return false;
    // Copies, which takeReward later pays from. They stay those of the gift on show even if the
    // chain has moved on to its next step by then.
    m_left = step->getReward(0);
    m_right = step->getReward(1);
    // Lowercased before anything looks the names up, so the icon, the name and the payout all work
    // with the same spelling. This changes the copies, not the configuration.
    for (OnlineReward* const reward : {&m_left, &m_right})
        reward->item = GameUtil::getLowerCase(reward->item);
    showReward("left", m_left);
    showReward("right", m_right);
    return true;
}

void CGettingOnlineGiftPackageLayer::showReward(const std::string& side, const OnlineReward& reward)
{
    constexpr float iconPart = 0.8f;
    CFontManager* const fonts = CFontManager::shareFontManager();
    const IconType type = IconNodeUtil::getIconType(reward.item.c_str());
    // The side is the first part of the node names: "left" gives "lefticon", "leftGift" and
    // "leftCount". Each part is looked up separately, so a missing holder costs the icon but not
    // the captions.
    if (Node* const holder = m_nodes.get((side + "icon").c_str()))
    {
        const engine::Size& size = holder->getContentSize();
        // The icon takes 0.8 of the holder in both directions: a holder of 100 by 50 gives 80 by
        // 40, centred.
        IconNode* const icon = IconNode::create({iconPart * size.width, iconPart * size.height});
        icon->setIcon(type, getItemId(reward));
        icon->setAnchorPoint({0.5f, 0.5f});
        icon->setPosition(size.width / 2, size.height / 2);
        holder->addChild(icon, 0, iconTag);
    }
    CFontManager::fontConfig name = fonts->getBodyTextFont(false);
    name.color = {155, 75, 15};
    addCaption(m_nodes.get((side + "Gift").c_str()), IconNodeUtil::getIconName(type, reward.item.c_str()), name);
    CFontManager::fontConfig count = fonts->getBodyTextFont(true);
    count.size = static_cast<int>(getApp()->getGraphicsContext()->adjustedScale(15));
    count.color = {6, 85, 0};
    addCaption(m_nodes.get((side + "Count").c_str()), std::to_string(reward.count), count);
}

void CGettingOnlineGiftPackageLayer::initMenu()
{
    if (Node* const nextPage = m_nodes.get("next")) // the layout also serves lucky packages, which have pages
        nextPage->setVisible(false);
    auto* const button = m_nodes.get<engine::MenuItemSprite>("getRewardButton");
    if (!button)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    menuItemAddFontAndSelected("online_gift_button_get", font.fontFile, font.size, button, true, true);
    // While waiting, the button stays visible but is disabled and grey.
    button->setEnabled(m_isReady);
    GameUtil::menuItemSetGray(button, !m_isReady);
}

bool CGettingOnlineGiftPackageLayer::onAssignCCBMemberVariable(engine::Object*, const char* name, Node* node)
{
    return m_nodes.assign(name, node);
}

engine::MenuHandler CGettingOnlineGiftPackageLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    const std::string_view selector = name;
    if (selector == "onMenuClose")
        return {this, &CGettingOnlineGiftPackageLayer::onMenuClose};
    if (selector == "onMenuGetReward")
        return {this, &CGettingOnlineGiftPackageLayer::onMenuGetReward};
    return {};
}

// On stage

void CGettingOnlineGiftPackageLayer::onEnter()
{
    CBaseLayer::onEnter();
    // Registered for the time on stage and withdrawn in onExit, so the controller does not keep a
    // pointer to a panel that has left.
    gifts().setGettingOnlineGiftDelegate(this);
    m_animations->runAnimationsForSequenceNamed("start");
}

void CGettingOnlineGiftPackageLayer::onExit()
{
    m_animations->setDelegate(nullptr);
    gifts().setGettingOnlineGiftDelegate(nullptr);
    gifts().doCloseReturn();
    CBaseLayer::onExit();
}

void CGettingOnlineGiftPackageLayer::setCountingDown(const char* text)
{
    // There is no countdown label if the panel opened with a gift that was already ready.
    if (m_countDown)
        m_countDown->setString(text);
}

/// The waiting is over, or the next gift is due.
void CGettingOnlineGiftPackageLayer::refreshLayer(float)
{
    if (!gifts().hasGiftToGet())
        return;
    // A layout still showing the countdown means that the waiting has just ended, so the box
    // opens. A ready layout means that a gift was claimed and another follows, so the box stays.
    setBoxStatus(m_isReady ? "stay" : "open");
    finish();
}

void CGettingOnlineGiftPackageLayer::finish()
{
    m_animations->runAnimationsForSequenceNamed("finish");
}

void CGettingOnlineGiftPackageLayer::completedAnimationSequenceNamed(const char* name)
{
    constexpr float delay = 1;
    // When "start" ends on a ready gift, "light" begins, and as its own end comes here too, it
    // repeats. The end of "finish" leads to the next gift, one second later, if a claim is under
    // way; otherwise the panel closes.
    if (std::string_view(name) != "finish")
    {
        if (m_isReady)
            m_animations->runAnimationsForSequenceNamed("light");
    }
    else if (m_isClaiming)
        scheduleOnce({this, &CGettingOnlineGiftPackageLayer::rebuild}, delay);
    else
        GameScene::sharedInstance()->closeGettingOnlineGiftPackageLayer();
}

// Claiming

void CGettingOnlineGiftPackageLayer::onMenuGetReward(engine::Object*)
{
    // Refuses a second claim, a claim while the panel is closing, and one for a gift that is not
    // ready according to the controller.
    if (m_isClaiming || m_isClosing || !gifts().isPrepared())
        return;
    // Set before the controller is asked, so that the panel cannot be closed while the claim is
    // under way. It stays set until runGetRewardAction or a rebuild clears it.
    m_isClaiming = true;
    if (auto* const button = m_nodes.get<engine::MenuItem>("getRewardButton"))
        button->setEnabled(false);
    // The payout is not done here but in runGetRewardAction.
    gifts().getReward();
}

void CGettingOnlineGiftPackageLayer::runGetRewardAction()
{
    constexpr float delay = 1;
    takeReward("left", m_left);
    takeReward("right", m_right);
    // Leaves m_isClaiming set on purpose: after the delay, refreshLayer plays "finish", and the
    // flag then makes its end rebuild the panel for the next gift.
    if (gifts().hasGiftToGet())
        return scheduleOnce({this, &CGettingOnlineGiftPackageLayer::refreshLayer}, delay);
    // Has to be cleared first, because onMenuClose does nothing during a claim and the panel would
    // stay open.
    m_isClaiming = false;
    onMenuClose(nullptr);
}

void CGettingOnlineGiftPackageLayer::takeReward(const std::string& side, const OnlineReward& reward)
{
    constexpr int zOrder = 10;
    Node* const holder = m_nodes.get((side + "icon").c_str());
    Node* const icon = holder ? holder->childByTag(iconTag) : nullptr;
    GameScene* const farm = GameScene::sharedInstance();
    // The reward is handed out before the icon is checked, so a missing icon costs the player only
    // the effects. For barn goods the whole panel then serves as the starting point.
    if (isForBarn(reward))
    {
        CollectRewardData product;
        product.parse(reward.item.c_str(), reward.count);
        CRewardAnimator::startAnimation(icon ? icon : getPanel(), product, true, farm);
    }
    else if (payReward(reward.item, reward.count, "add_online_gift_reward"))
        getApp()->getAudioService()->playEffect("collect_barngift.mp3");
    if (!icon)
        return;
    if (!isForBarn(reward))
    {
        // The icon's position is relative to its holder, so the holder converts it. The stars and
        // the flying reward start from the same point.
        const engine::Point place = holder->convertToWorldSpace(icon->getPosition());
        FlyExplosion::runStarsExplosion(place);
        const IconData shown(IconNodeUtil::getIconType(reward.item.c_str()), reward.count, getItemId(reward));
        QMAnimation::flyRewards(getRewardText(shown, true), place, farm, zOrder);
    }
    // Comes last, because the animations above take their starting point from the icon.
    icon->removeFromParent();
}

// Leaving

COnlineGiftPackageLayer* CGettingOnlineGiftPackageLayer::getOnlineGiftPackageLayer()
{
    HUDLayer* const hud = hudOnScreen();
    // The box belongs to the HUD, so there is none while no HUD is on screen; setBoxStatus then
    // does nothing.
    return hud ? hud->getOnlineGiftLayer() : nullptr;
}

void CGettingOnlineGiftPackageLayer::setBoxStatus(const char* sequence)
{
    if (COnlineGiftPackageLayer* const box = getOnlineGiftPackageLayer())
        box->setBoxStatus(sequence);
}

void CGettingOnlineGiftPackageLayer::onMenuClose(engine::Object*)
{
    // Both flags matter: a second close would replay the sound and the animation, and a close
    // during a claim would cut off the payout.
    if (m_isClosing || m_isClaiming)
        return;
    playClick();
    m_isClosing = true;
    // A gift left unclaimed puts the box into "wait"; with nothing ready it goes to "stay".
    setBoxStatus(gifts().isPrepared() ? "wait" : "stay");
    // m_isClaiming is false at this point, so the end of the sequence closes the panel instead of
    // rebuilding it.
    finish();
    if (getMask())
        getMask()->willClose();
}

void CGettingOnlineGiftPackageLayer::close()
{
    // Takes the same path as the close button, so it too is ignored during a claim and ends with
    // the animation, not at once.
    onMenuClose(nullptr);
}

bool CGettingOnlineGiftPackageLayer::respondToBackBtn()
{
    onMenuClose(nullptr);
    // Returns true even when onMenuClose declined, so during a claim the back button is still
    // reported as handled.
    return true;
}

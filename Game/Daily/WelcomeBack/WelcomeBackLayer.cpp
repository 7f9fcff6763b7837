/*
 * Shows the rewards held by WelcomeBackController on a panel and has them paid when the panel
 * closes. init() loads the layout, which fills m_nodes and m_animations, and then builds the
 * reward wall. The button and the back key both end in willClose(), which pays once and starts the
 * "close" sequence. The end of that sequence takes the panel out of the node queue and moves on to
 * the next offer.
 */
#include "Game/Daily/WelcomeBack/WelcomeBackLayer.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Daily/WelcomeBack/WelcomeBackController.h"
#include "Game/Players/SharedNews/CFeedRewardController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/RewardIconNode.h"

#include <string_view>
#include <utility>

using engine::Node;

namespace
{
WelcomeBackController& controller()
{
    return *WelcomeBackController::instance();
}
}

WelcomeBackLayer* WelcomeBackLayer::create()
{
    return engine::make<WelcomeBackLayer>();
}

WelcomeBackLayer::WelcomeBackLayer() : CBaseLayer("WelcomeBackLayer") {}

WelcomeBackLayer::~WelcomeBackLayer()
{
    unloadTextureSheet("WelcomeBack");
}

bool WelcomeBackLayer::init()
{
    constexpr int fontSize = 13;
    if (!CBaseLayer::init())
        return false;
    addMask();
    // The steps below look up nodes by name, so they have to come after the layout is loaded.
    if (!addPanelLayout(*this, "WelcomeBack.ccbi", m_animations))
        return false;
    GameUtil::adjustLabelToNodeWidth(m_nodes.get("titleNode"), m_nodes.get<engine::Label>("titleLabel"), 0);
    GameUtil::adjustLabelToNodeRect(m_nodes.get("textNode"), m_nodes.get<engine::Label>("textLabel"), 0);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(fontSize);
    menuItemAddFontAndSelected("welcome_back_reward_button", font.fontFile, font.size,
                               m_nodes.get<engine::MenuItemSprite>("rewardBtn"), true, true);
    fillRewardWall();
    return true;
}

/// Two rows of four.
void WelcomeBackLayer::fillRewardWall()
{
    constexpr int columns = 4;
    constexpr int rows = 2;
    constexpr float iconPart = 0.65f;
    constexpr engine::Point countPlace(0.5f, 0.12f);
    Node* const wall = m_nodes.get("iconNode");
    if (!wall)
        return;
    // A wall of 400 by 200 gives cells of 100 by 100.
    const engine::Size cell(wall->getContentSize().width / columns, wall->getContentSize().height / rows);
    int index = 0;
    for (const CollectRewardData& reward : controller().getRewardList())
    {
        // Cells fill from left to right, the upper row first, with y growing upwards. In cells of
        // 100 by 100, index 1 has its corner at (100, 100) and index 5 at (100, 0).
        const engine::Point corner(cell.width * static_cast<float>(index % columns), index < columns ? cell.height : 0);
        ++index;
        // A cell of 100 by 100 gets an icon of 65 by 65. The centred anchor below puts its middle
        // on the middle of the cell.
        RewardIconNode* const icon = RewardIconNode::create(cell * iconPart);
        icon->setIcon(reward.text.c_str(), reward.amount, reward.itemId);
        icon->setToBarn(reward.kind == COLLECT_REWARD_DATA_PRODUCT);
        icon->setAnchorPoint({0.5f, 0.5f});
        icon->setPosition(corner.x + cell.width / 2, corner.y + cell.height / 2);
        wall->addChild(icon);
        // The wall holds the icon as its child and this list keeps just a weak reference, so
        // willClose() tests each one before use.
        m_icons.emplace_back(icon);

        // The box is twice as high as the caption's distance from the cell's lower edge. In a cell
        // 100 high the caption sits at 12 in a box of 24, so a centred box reaches down to that
        // edge.
        engine::Label* const count =
            makeCaption("x" + std::to_string(reward.amount), CFontManager::shareFontManager()->getSubStatNumberFont(),
                        {cell.width, cell.height * countPlace.y * 2});
        count->setPosition(corner.x + cell.width * countPlace.x, corner.y + cell.height * countPlace.y);
        // Order 1 keeps the captions above the icons, which are added without an order.
        wall->addChild(count, 1);
    }
}

bool WelcomeBackLayer::onAssignCCBMemberVariable(engine::Object*, const char* name, Node* node)
{
    return m_nodes.assign(name, node);
}

engine::MenuHandler WelcomeBackLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    if (std::string_view(name) != "menuCallback")
        return {};
    return {this, &WelcomeBackLayer::menuCallback};
}

// Coming and going

void WelcomeBackLayer::onEnter()
{
    CBaseLayer::onEnter();
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    // onExit() takes the delegate back, so the animation manager does not report to a panel that
    // has left the stage.
    m_animations->setDelegate(this);
}

void WelcomeBackLayer::onExit()
{
    m_animations->setDelegate(nullptr);
    getMask()->willClose();
    CBaseLayer::onExit();
}

void WelcomeBackLayer::goOn()
{
    // An enabled "come_back" feature takes precedence. The share dialog is the fallback when the
    // feature is absent or switched off.
    Zentik::CFeature* const feature = getApp()->getFeatureManager()->getFeature("come_back");
    if (feature && feature->getEnabled())
        feature->launch(nullptr);
    else
        controllers()->getFeedRewardController()->showShareDialogIfNeed("comeback", 1);
}

void WelcomeBackLayer::menuCallback(engine::Object*)
{
    willClose();
}

bool WelcomeBackLayer::respondToBackBtn()
{
    willClose();
    return true;
}

void WelcomeBackLayer::willClose(float)
{
    // The first call finds false and goes on. Later calls, such as a second tap while the closing
    // animation runs, find true and stop here.
    if (std::exchange(m_isTaken, true))
        return;
    playClick();
    // Payment comes before the animation, so it does not depend on the "close" sequence reaching
    // its end.
    controller().collectReward();
    for (const engine::Weak<RewardIconNode>& icon : m_icons)
        if (icon)
            icon->playRewardAnimation();
    m_animations->runAnimationsForSequenceNamed("close");
}

// The end of "open" starts "idle", and the end of "idle" starts it again, so the panel idles in a
// loop until another sequence is run.
void WelcomeBackLayer::completedAnimationSequenceNamed(const char* name)
{
    // A null name becomes an empty one, which matches no sequence.
    const std::string_view sequence = name ? name : "";
    if (sequence == "close")
    {
        // goOn() is static and reads no member, so it does not need the panel to outlive its
        // removal from the queue.
        controllers()->getNodeQueueManager()->popNodeFromQueue(true);
        goOn();
    }
    else if (sequence == "open" || sequence == "idle")
        m_animations->runAnimationsForSequenceNamed("idle");
}

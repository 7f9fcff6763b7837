/*
 * Builds one entry for a hook or float, with its cost, picture, in-use sign and buttons, on top of
 * FishingGearCell. What is in use is not stored here: updateState reads it from the fishing
 * context and sets sign and buttons to match. A tap on the change button switches the gear, posts
 * a notification and tells the panel. A tap on the boost button closes the panel and hands the
 * item to the scene.
 */
#include "Game/Fishing/Panels/CFishingHookSelectCell.h"

#include "Engine/Base/NotificationCenter.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/CFishingGuideLayer.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/CFishFloat.h"
#include "Game/Fishing/Items/CFishhook.h"
#include "Game/Fishing/Items/FishingItemIds.h"
#include "Game/Fishing/Panels/CFishingHookSelectLayer.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"

using engine::MenuItemSprite;
using engine::Node;
using engine::Size;
using Zentik::localized;

namespace
{
// The base class receives this name in the constructor and changeHook posts it, so both have to
// use the same constant.
constexpr const char* hookChanged = "fishingHookSwitchState";
constexpr int lockedAlertTag = 20171226;

struct CastCost
{
    int tickets = 0;
    int bait = 0;
};

// An item that is neither hook nor float, null included, yields {0, 0}, which addCost takes as
// nothing to show.
CastCost getCastCost(const StoreData* item)
{
    if (const auto* const hook = dynamic_cast<const CFishhook*>(item))
        return {hook->getCostTC(), hook->getCostBait()};
    if (const auto* const fishFloat = dynamic_cast<const CFishFloat*>(item))
        return {fishFloat->getCostTC(), fishFloat->getCostBait()};
    return {};
}

bool canBoost(StoreData* item)
{
    if (auto* const hook = dynamic_cast<CFishhook*>(item))
        return hook->canBoost();
    auto* const fishFloat = dynamic_cast<CFishFloat*>(item);
    return fishFloat && fishFloat->canBoost();
}

bool isNetBoostLocked()
{
    return fishing().isNetFishState() && !fishingContext().isNetBoostSkillEnabled();
}
}

CFishingHookSelectCell* CFishingHookSelectCell::create(StoreData* item, CFishingHookSelectLayer* panel)
{
    return engine::make<CFishingHookSelectCell>(item, panel);
}

CFishingHookSelectCell::CFishingHookSelectCell() : FishingGearCell(hookChanged) {}

CFishingHookSelectCell::~CFishingHookSelectCell() = default;

bool CFishingHookSelectCell::init(StoreData* item, CFishingHookSelectLayer* panel)
{
    constexpr int nameSize = 14;
    // This has to succeed first: the icon and the change button used further down come from the
    // base class.
    if (!initWithGear(item, {this, &CFishingHookSelectCell::menuCallback}, nameSize))
        return false;
    m_panel = panel;
    addCost();

    // Whoever taps the picture sees what the hook catches.
    const Size& size = getIcon()->getContentSize();
    engine::Sprite* const info = getApp()->getTextureManager()->spriteWithFrameNameSafe("store_button2.png");
    info->setPosition(0.15f * size.width, 0.85f * size.height);
    info->setScale(0.7f);
    getIcon()->addChild(info, 1);

    updateState();
    // Follows updateState, which sets the same sign and button and would undo this. In the guide
    // the tutorial hook can thus be tapped even when it is already in use.
    if (CFishingGuideLayer::isInFishGuide() && item->getId() == FishingItemIds::tutorialHook)
    {
        showInUse(false);
        getChangeBtn()->setVisible(true);
    }
    return true;
}

// Shows a single cost, and tickets win over bait. {2, 5} gives a text with 2 and the ticket icon,
// {0, 5} a text with 5 and the bait icon, and {0, 0} adds nothing.
void CFishingHookSelectCell::addCost()
{
    constexpr int textSize = 12;
    Node* const holder = getPart(PartDescription);
    const CastCost cost = getCastCost(getItem());
    if (!holder || (cost.tickets < 1 && cost.bait < 1))
        return;
    const bool isForTickets = cost.tickets > 0;
    const char* const text = getApp()->getLocalizationManager()->getStringWithInt(
        "Fishing_cost_other", isForTickets ? cost.tickets : cost.bait);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    const Size& size = holder->getContentSize();
    engine::Label* const label =
        addCaption(holder, text, {font.fontFile, static_cast<int>(hud::adjusted(textSize)), font.color},
                   {0, size.height / 2}, size.width);
    label->setAnchorPoint({0, 0.5f});

    IconNode* const icon = IconNode::create(Size(size.height, size.height) * 0.8f);
    if (isForTickets)
        icon->setIconSpriteFrame("icon_tc.png");
    else
        icon->setIcon(IconType_Item, FishingItemIds::bait);
    // The icon follows the text, so the label must be complete before its width is read. A label
    // 60 wide in a holder 20 high puts the 16 by 16 icon at x = 70, y = 10.
    icon->setPosition(label->getContentSize().width + size.height / 2, size.height / 2);
    holder->addChild(icon);
}

engine::Sprite* CFishingHookSelectCell::getHookIconSprite() const
{
    return getIcon() ? getIcon()->getIcon() : nullptr;
}

// Gear in use shows the sign and may offer a boost; other gear shows the change button instead.
// showInUse runs first because showBoostButton then scales and moves the sign.
void CFishingHookSelectCell::updateState(engine::Object*)
{
    const bool isInUse = fishingContext().isUsingHook(getHookId());
    showInUse(isInUse);
    getChangeBtn()->setVisible(!isInUse);
    showBoostButton(isInUse);
}

void CFishingHookSelectCell::showBoostButton(bool show)
{
    constexpr float middle = 0.5f;
    constexpr float raised = 0.7f; ///< over the boost button
    if (CFishingGuideLayer::isInFishGuide())
        return;
    MenuItemSprite* button = getButton(ButtonBoost);
    if (show && !canBoost(getItem()))
        return;
    // The button is made on the first show and kept; later calls only switch its visibility. Gear
    // that cannot be boosted has returned by now, so its sign and text are not raised.
    if (show && !button)
    {
        button = addButton(ButtonBoost, "button_yellow2.png", "fishing_boost",
                           {this, &CFishingHookSelectCell::menuCallback});
        button->setScale(0.9f);
        button->setPositionY(button->getPositionY() - hud::adjusted(12));
        getPart(PartInUseSign)->setScale(0.9f);
    }
    if (button)
    {
        button->setVisible(show);
        // Grey tells the player about the lock, while boost checks it again and explains it.
        button->setGrayMode(isNetBoostLocked());
    }
    // In a cell 100 high the sign and text sit at 70 above a visible boost button and at 50
    // without one.
    for (const Part part : {PartInUseSign, PartInUseText})
        if (Node* const node = getPart(part))
            node->setPositionY(getContentSize().height * (show ? raised : middle));
}

// Both buttons end up here. Any sender other than the change button counts as a boost, and only
// while this gear is in use.
void CFishingHookSelectCell::menuCallback(engine::Object* sender)
{
    playClick();
    if (sender == getChangeBtn())
        changeHook();
    else if (fishingContext().isUsingHook(getHookId()))
        boost();
}

void CFishingHookSelectCell::changeHook()
{
    // Once a boost was chosen in any cell of the panel, the gear must stay as it is, since the
    // boosted item is already on its way to the scene.
    if (!m_panel || m_panel->willBoost())
        return;
    if (fishing().isNetFishState())
        fishing().changeCurrFloat(getHookId());
    else
        fishing().changeCurrHook(getHookId());
    // Posted after the switch, so that a receiver reading the fishing context finds the new gear.
    engine::NotificationCenter::instance()->post(hookChanged);
    m_panel->setHookChanged();
}

void CFishingHookSelectCell::boost()
{
    CFishingScene* const scene = CFishingScene::getInstance();
    // Comes before the other checks, so the lock is explained whatever state the panel is in.
    if (isNetBoostLocked())
        return tellNetBoostLocked();
    if (!scene || !m_panel || m_panel->willBeClosed())
        return;
    // Set before closing starts, which makes changeHook refuse taps from here on.
    m_panel->setWillBoost(true);
    m_panel->willClose(0);
    scene->showBoostSelectFishLayer(getItem());
}

void CFishingHookSelectCell::tellNetBoostLocked()
{
    // The alert belongs to the farm's GameScene and is used only in the default scene; elsewhere
    // the skill introduction opens instead.
    if (currentScene() != SceneTypeDefault)
        return fishing().showMarineLabSkillIntroLayer("boost");
    GameScene::sharedInstance()->addChild(
        QMAlertWindow::create(localized("net_boost_lock"), nullptr, localized("OK"), localized("cancel")),
        BIGGER_ZORDER, lockedAlertTag);
}

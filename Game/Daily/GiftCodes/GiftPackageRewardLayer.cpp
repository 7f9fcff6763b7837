/*
 * Shows the rewards of an accepted gift code side by side and lets them fly to the farm when the
 * player presses OK. During init, initReward makes one background for each place and records it in
 * m_shown; addRewardIcon then walks the controller's reward map and fills these places in order.
 * Item pictures that are not at hand are replaced by a waiting animation until internetImageReady
 * delivers the file. Pressing OK starts the flights and the "finish" animation, whose end closes
 * the panel. The rewards themselves were already credited by RequestGiftPackage.
 */
#include "Game/Daily/GiftCodes/GiftPackageRewardLayer.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/RewardKind.h"
#include "Game/Daily/GiftCodes/GiftPackageController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/CImageHelper.h"
#include "Game/UI/Widget/IconNodeUtil.h"

#include <cstdlib>
#include <string_view>
#include <utility>

using engine::Node;
using engine::Sprite;
using Zentik::localized;

namespace
{
// Marks the icon on a background. It tells setupRewardItem that a picture is already there, and
// itemsAction where the flight starts.
constexpr int iconTag = 9528;

/// The layout's places for one, two and three rewards, and for the signs between them.
const std::vector<const char*> rewardSlots[] = {{"middleRewardNode3"},
                                                {"leftRewardNode2", "rightRewardNode2"},
                                                {"leftRewardNode3", "middleRewardNode3", "rightRewardNode3"}};
// Indexed by the reward count minus one, like rewardSlots, with one sign fewer than rewards: two
// rewards use entry 1 and get "plusNode2", while a single reward gets none. Both tables must keep
// the same length.
const std::vector<const char*> plusSlots[] = {{}, {"plusNode2"}, {"leftPlusNode3", "rightPlusNode3"}};

/// Where the icon stands.
engine::Point getIconPlace(const Node& background)
{
    // Sits above the centre to leave room for the count, which addRewardCount puts at 0.3 of the
    // height: on a background of 100 by 100 the icon is at (50, 60) and the count at (50, 30).
    return {0.5f * background.getContentSize().width, 0.6f * background.getContentSize().height};
}

GiftPackageController* controller()
{
    return controllers()->getGiftPackageController();
}
}

GiftPackageRewardLayer::GiftPackageRewardLayer()
{
    // Loaded in the constructor, so the frames are there when init creates its sprites.
    getApp()->getTextureManager()->loadTextureSheet("packagePromotion.plist");
    getApp()->getTextureManager()->loadTextureSheet("dailybonus.plist");
}

GiftPackageRewardLayer::~GiftPackageRewardLayer()
{
    // The sprites draw from the two sheets, so they are taken off before the sheets are unloaded.
    removeAllChildren();
    getApp()->getTextureManager()->unloadTextureSheet("packagePromotion");
    getApp()->getTextureManager()->unloadTextureSheet("dailybonus");
}

GiftPackageRewardLayer* GiftPackageRewardLayer::create()
{
    return engine::make<GiftPackageRewardLayer>();
}

bool GiftPackageRewardLayer::init()
{
    if (!Layer::init())
        return false;
    MaskLayer* const mask = MaskLayer::create();
    mask->setIsCloseButtonEnabled(false);
    addChild(mask, -1);
    if (!addPanelLayout(*this, "gift.ccbi", m_animations))
        return false;
    if (auto* const button = m_nodes.get<engine::MenuItemImage>("OKbutton"))
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
        menuItemAddFontAndSelected("button_gift_package_ok", font.fontFile, font.size, button, true, true);
    }
    // The order matters: initReward fills m_shown with places, and addRewardIcon can only fill
    // places that exist.
    initReward();
    addRewardIcon();
    addTitle();
    addDesc();
    return true;
}

bool GiftPackageRewardLayer::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    return target == this && m_nodes.assign(name, node);
}

engine::MenuHandler GiftPackageRewardLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    if (target == this && std::string_view(name) == "onOKBtnClicked")
        return {this, &GiftPackageRewardLayer::onOKBtnClicked};
    return {};
}

engine::ControlHandler GiftPackageRewardLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

void GiftPackageRewardLayer::addTitle()
{
    addGreenTitle(m_nodes.get("titleNode"), Zentik::localized("gift_package_reward_title"));
}

void GiftPackageRewardLayer::addDesc()
{
    Node* const area = m_nodes.get("descNode");
    if (!area)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    const engine::Size& box = area->getContentSize();
    const char* const text = localized("gift_package_reward_desc");
    // The label wraps inside the box, so the text is fitted to twice the box's width, roughly two
    // lines: a box 200 wide gives the text 400 to fit into.
    const int size = getApp()->getUIContext()->autofitString(text, 2 * box.width, font.fontFile, font.size);
    engine::Label* const label =
        engine::Label::create(text, font.fontFile, static_cast<float>(size), box, engine::HorizontalAlignment::Center,
                              engine::VerticalAlignment::Top);
    label->setColor({155, 75, 15});
    label->setPosition(box.width / 2, box.height / 2);
    area->addChild(label);
}

// The rewards

void GiftPackageRewardLayer::initReward()
{
    const int count = controller()->getContext()->getRewardTypeCount();
    // There are arrangements for one to three rewards. With any other count no place is made,
    // m_shown stays empty, and addRewardIcon then has nothing to fill.
    if (count < 1 || count > static_cast<int>(std::size(rewardSlots)))
        return;
    for (const char* const slot : rewardSlots[count - 1])
        addRewardBGSprite(m_nodes.get(slot));
    for (const char* const slot : plusSlots[count - 1])
        addPlusSprite(m_nodes.get(slot));
}

/// Only carries what stands on it.
void GiftPackageRewardLayer::addRewardBGSprite(Node* slot)
{
    // A slot missing from the layout adds no entry to m_shown, so the rewards move up to the slots
    // that do exist.
    if (!slot)
        return;
    constexpr float secondsPerTurn = 4;
    Zentik::CTextureManager& textures = *getApp()->getTextureManager();
    Sprite* const background = textures.spriteWithFrameNameSafe("dailybonus_panel.png");
    // Made transparent instead of invisible, because hiding the node would also hide the light,
    // the icon and the count that are its children.
    background->setOpacity(0);
    background->setPosition(slot->getContentSize().width / 2, slot->getContentSize().height / 2);
    slot->addChild(background);
    Sprite* const light = textures.spriteWithFrameNameSafe("special_gift_light.png");
    light->setScale(0.5f);
    light->setPosition(background->getContentSize().width / 2, background->getContentSize().height / 2);
    // One full turn takes four seconds, which is 90 degrees a second, repeated for as long as the
    // light exists.
    light->runAction(engine::RepeatForever::create(engine::RotateBy::create(secondsPerTurn, 360)));
    background->addChild(light);
    // The reward is a blank for now; addRewardIcon replaces it when it pairs the places with the
    // rewards.
    m_shown.push_back({background, IconData()});
}

void GiftPackageRewardLayer::addPlusSprite(Node* slot)
{
    if (!slot)
        return;
    Sprite* const plus = getApp()->getTextureManager()->spriteWithFrameNameSafe("special_image_plus.png");
    plus->setPosition(slot->getContentSize().width / 2, slot->getContentSize().height / 2);
    slot->addChild(plus);
}

void GiftPackageRewardLayer::addRewardIcon()
{
    // Places and rewards are matched purely by order. Rewards beyond the last place are not shown,
    // though they have been credited like the others.
    auto place = m_shown.begin();
    for (const auto& [word, amount] : controller()->getContext()->getRewardMap())
    {
        if (place == m_shown.end())
            return;
        // The word names the reward, and for an item it is the id as text: "1204" gives id 1204. A
        // word that does not start with a number gives id 0.
        place->reward = IconData(IconNodeUtil::getIconType(word.c_str()), amount, std::atoi(word.c_str()));
        addReward(place->reward, place->background);
        addRewardCount(place->background, amount);
        ++place;
    }
}

void GiftPackageRewardLayer::addReward(const IconData& reward, Node* background)
{
    if (reward.type == IconType_Item)
    {
        // The id becomes the background's tag, so that internetImageReady can find the place when
        // the picture arrives. The tag has to be set whether or not the file is already there.
        background->setTag(reward.id);
        setupRewardItem(getApp()->getResourceManager()->loadResourceForItemIcon(reward.id, false, "item", 3),
                        background);
    }
    else if (Sprite* const icon = IconNodeUtil::createPictureSprite(reward.type))
    {
        icon->setPosition(getIconPlace(*background));
        background->addChild(icon, 0, iconTag);
    }
}

void GiftPackageRewardLayer::addRewardCount(Node* background, int amount)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    engine::Label* const label =
        engine::Label::create("X " + std::to_string(amount), font.fontFile, static_cast<float>(font.size));
    label->setColor(font.color);
    label->setPosition(0.5f * background->getContentSize().width, 0.3f * background->getContentSize().height);
    // The count is drawn above an item's icon, which stands at 10, even when that icon is added
    // later, after a download.
    background->addChild(label, 11);
}

/// Without a file the picture is on its way.
void GiftPackageRewardLayer::setupRewardItem(const char* file, Node* background)
{
    if (!file)
    {
        // Nothing else is added in this case, so the place has no child tagged as icon until a
        // later call brings a file.
        FX::addWaittingAnimation(background, background->getContentSize().width / 2,
                                 background->getContentSize().height / 2);
        return;
    }
    FX::delWaittingAnimation(background);
    // A place that already has its icon keeps it, so a repeated notice for the same item does not
    // stack a second picture.
    Sprite* const icon = background->childByTag(iconTag) ? nullptr : CImageHelper::spriteByContext(file, 0.5f, false);
    if (!icon)
        return;
    icon->setPosition(getIconPlace(*background));
    // Uses the same tag as a currency's picture, so itemsAction need not care which kind it finds.
    background->addChild(icon, 10, iconTag);
}

void GiftPackageRewardLayer::internetImageReady(const char* file, const char* itemId, const char*)
{
    // A missing file or id becomes 0, and ids below 1 match nothing. This keeps backgrounds of
    // rewards that are no items out of the search. For "1204" each background tagged 1204 gets the
    // picture.
    const int id = file && itemId ? std::atoi(itemId) : 0;
    for (const ShownReward& reward : m_shown)
        if (id >= 1 && reward.background->getTag() == id)
            setupRewardItem(file, reward.background);
}

// On stage

void GiftPackageRewardLayer::onEnter()
{
    Layer::onEnter();
    m_animations->setDelegate(this);
    // Connected only while on stage. Pictures are requested earlier, during init, and a place
    // whose file was missing then waits for this signal.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &GiftPackageRewardLayer::internetImageReady);
}

void GiftPackageRewardLayer::onExit()
{
    m_animations->setDelegate(nullptr);
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    Layer::onExit();
}

void GiftPackageRewardLayer::onOKBtnClicked(engine::Object*)
{
    // exchange returns the old value: the first press finds false and goes on, and every later one
    // finds true and stops. Otherwise a second press during the closing animation would send the
    // rewards flying again.
    if (std::exchange(m_isTaken, true))
        return;
    for (const ShownReward& reward : m_shown)
        itemsAction(reward);
    m_animations->runAnimationsForSequenceNamed("finish");
}

void GiftPackageRewardLayer::itemsAction(const ShownReward& reward)
{
    const Node* const icon = reward.background->childByTag(iconTag);
    // A reward whose picture has not arrived has nothing to fly from. Skipping it costs the player
    // nothing, as the crediting does not happen here.
    if (!icon)
        return;
    GameScene* const farm = GameScene::sharedInstance();
    // The icon's position is relative to its background, so it goes through world coordinates into
    // those of the farm, where the flight is drawn.
    const engine::Point place = farm->convertToNodeSpace(reward.background->convertToWorldSpace(icon->getPosition()));
    QMAnimation::flyRewards(getRewardText(reward.reward, true), place, farm);
}

void GiftPackageRewardLayer::completedAnimationSequenceNamed(const char* name)
{
    // Other sequences of the layout end here too and must not close the panel.
    if (std::string_view(name) == "finish")
        GameScene::sharedInstance()->closeGiftPackageRewardLayer();
}

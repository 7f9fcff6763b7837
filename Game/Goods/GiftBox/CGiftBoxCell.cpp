/*
 * Shows one gift as a card with icon, title, count, marks and buttons, and passes a press on Use
 * or Trade to the gift box. The list reuses cells: update stores the new id and rebuilds the card,
 * where the parts are found by tag so that old ones can be replaced. The gift is looked up by id
 * whenever it is needed, and not held, since it can vanish between two calls. An icon that must
 * first be downloaded arrives later through internetImageReady, while the cell is on stage. init
 * has to make the background before anything else can be drawn.
 */
#include "Game/Goods/GiftBox/CGiftBoxCell.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEventCenter.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftBoxLayerImp.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Label;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
/// On the background.
enum Tag
{
    TagGlow = 23,
    TagArrow = 24,
    TagFarmMark = 28,
    TagAvatarMark = 31,
    TagAvatarFrameMark = 32,
    TagMenu = 111,
    TagIcon = 123,
    // The values count on from TagIcon, 124 here to 127 for the last. They must stay apart from
    // the others, or removing one part would take away another.
    TagTitle,
    TagCount,
    TagCollectableMark,
    TagCombinableMark
};

constexpr float fullTitle = 0.9f; ///< of the cell's width
// The title stays centred, so on a card 200 wide it takes 124 and leaves 38 on either side, the
// right one for the farm mark.
constexpr float titleBesideMark = 0.62f;

bool isAvatar(const std::string& type)
{
    return type == "avatar" || type == "avatar_bolder";
}
}

CGiftBoxCell* CGiftBoxCell::create()
{
    return engine::make<CGiftBoxCell>();
}

bool CGiftBoxCell::init()
{
    if (!TableViewCell::init())
        return false;
    Sprite* const background = makeSprite("panel_Whitebackplane.png");
    // The card's top left corner sits on the cell's origin, and the card hangs down from there.
    background->setAnchorPoint({0, 1});
    addChild(background);
    m_background = background;
    return true;
}

void CGiftBoxCell::onEnter()
{
    TableViewCell::onEnter();
    // An image that arrives while the cell is off stage is not taken here; the next update asks
    // for the icon again.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CGiftBoxCell::internetImageReady);
}

void CGiftBoxCell::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    TableViewCell::onExit();
}

void CGiftBoxCell::update(CGiftBoxLayerImp* giftBox, const std::string& id, const std::string& selectedId)
{
    // All three are set before the card is built, because the methods that build it read them.
    m_giftBox = giftBox;
    m_id = id;
    m_selectedId = selectedId;
    initWithGiftIdx(id);
}

Sprite* CGiftBoxCell::add(const char* frame, const Point& place, int tag, int z)
{
    // The place is a part of the card's size: {0.2, 0.35} on a card of 200 by 240 is the point
    // (40, 84).
    const Size& size = m_background->getContentSize();
    Sprite* const sprite = makeSprite(frame);
    sprite->setPosition(place.x * size.width, place.y * size.height);
    m_background->addChild(sprite, z, tag);
    return sprite;
}

void CGiftBoxCell::initWithGiftIdx(const std::string& id)
{
    StoreData* const gift = gifts().getGift(id);
    if (!gift) // the cell may have shown another one
        return m_background->removeAllChildren();
    initGiftIcon();
    initMenuButton(gift);
    // Has to come before initSecondFarmMark, which may write the title again in a narrower width.
    setLabels();
    const int type = gifts().getCurrentGiftType();
    // Among the new gifts the selected one gets just the arrow, since showOutGlow keeps the glow
    // for the list of all gifts.
    showOutGlow(id == m_selectedId && (type == GIFT_TYPE_ALL || type == GIFT_TYPE_NEW));
    initSecondFarmMark();

    m_background->removeChildByTag(TagCollectableMark);
    if (controllers()->getCollectableDecorationManager()->checkIsCollectableDecorationByItemId(gift->getId()))
        add("store_button6.png", {0.2f, 0.35f}, TagCollectableMark, 1);
    m_background->removeChildByTag(TagCombinableMark);
    // A gift that is both base and child gets the picture of the base.
    if (gift->getIsCombinableBase() || gift->getIsCombinableChild())
        add(gift->getIsCombinableBase() ? "panelui_zhuangshi01.png" : "panelui_zhuangshi02.png", {0.8f, 0.6f},
            TagCombinableMark);

    getApp()->getTextureManager()->loadTextureSheet("storeUI.plist");
    const std::string giftType = gift->getType();
    // A gift of type avatar gets both marks, an avatar_bolder only the second. Other types have
    // the marks of an earlier gift removed.
    addAvatarSignIcon(giftType == "avatar", TagAvatarMark, "store_button_avatar.png", {0.5f, 0.545f});
    addAvatarSignIcon(isAvatar(giftType), TagAvatarFrameMark, "store_button_avatar1.png", {0.2f, 0.38f});
}

// The icon

Sprite* CGiftBoxCell::getIcon()
{
    // Null while the picture is still awaited, so callers must test it.
    return dynamic_cast<Sprite*>(m_background->childByTag(TagIcon));
}

void CGiftBoxCell::initGiftIcon()
{
    // The owner name must be the same as in internetImageReady, or the cell would ignore its own
    // download. A null path makes setIcon show the waiting animation.
    setIcon(getApp()->getResourceManager()->loadResourceForItemIcon(std::atoi(m_id.c_str()), false, "GiftBoxCell", 3));
}

void CGiftBoxCell::setIcon(const char* path)
{
    // The old icon goes first, so a reused cell never shows the last gift's picture while it
    // waits.
    m_background->removeChildByTag(TagIcon);
    const Size& size = m_background->getContentSize();
    if (!path)
    {
        FX::addWaittingAnimation(m_background.get(), 0.5f * size.width, 0.6f * size.height);
        return;
    }
    Sprite* const icon = Sprite::create(path);
    if (!icon)
        return;
    FX::delWaittingAnimation(m_background.get());
    const Size& picture = icon->getContentSize();
    const StoreData* const gift = gifts().getGift(m_id);
    const float part = gift && isAvatar(gift->getType()) ? 0.75f : 1;
    // The longer side is brought to adjusted(40). If that is 40, a picture of 80 by 160 gets the
    // scale 0.25 and becomes 20 by 40; an avatar gets 0.1875 and becomes 15 by 30.
    icon->setScale(part * adjusted(40) / std::max(picture.width, picture.height));
    icon->setPosition(0.5f * size.width, 0.55f * size.height);
    m_background->addChild(icon, 1, TagIcon);
}

void CGiftBoxCell::internetImageReady(const char* path, const char* itemId, const char* owner)
{
    const StoreData* const gift = gifts().getGift(m_id);
    // The signal reaches every connected listener, so images asked for by other owners are dropped
    // here.
    if (!gift || !itemId || !owner || std::string_view(owner) != "GiftBoxCell")
        return;
    const int id = std::atoi(itemId);
    const auto isShownFor = [](int producer)
    {
        const StoreData* const item = GlobalData::instance()->getStoreData(producer);
        // A producer that has no store data passes; one of the kind rare_seeds does not lend its
        // picture to the gift.
        return !item || item->getKind() != "rare_seeds";
    };
    // The gift's own image or that of its producer will do. atoi gives 0 for text that is no
    // number, and without id > 0 that would match a gift whose producer is 0.
    if (id == gift->getId() || (id > 0 && id == gift->getProducer() && isShownFor(id)))
        setIcon(path);
}

// Texts and marks

void CGiftBoxCell::setLabels()
{
    // Not tested for null: initWithGiftIdx has already found the gift, and any new caller must do
    // the same.
    const StoreData* const gift = gifts().getGift(m_id);
    updateTitle(gift->getName(), fullTitle);

    // Avatars show x1 whatever the service counts.
    const int count = isAvatar(gift->getType()) ? 1 : gifts().getShownCount(m_id);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    const Size& size = m_background->getContentSize();
    Label* const label = Label::create("x" + std::to_string(count), font.fontFile,
                                       font.size - getApp()->getGraphicsContext()->adjustedFontSize(2));
    label->setColor({155, 75, 15});
    label->setPosition(0.5f * size.width, 0.3f * size.height);
    m_background->removeChildByTag(TagCount);
    m_background->addChild(label, 2, TagCount);
}

void CGiftBoxCell::updateTitle(const std::string& text, float part)
{
    constexpr int onTop = 100;
    const Size& size = m_background->getContentSize();
    const float width = part * size.width;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(12);
    // The size is fitted to a quarter of the card's height, while the label below gets half of it,
    // so the text has room to spare when it is centred.
    const int fitting = getApp()->getUIContext()->autofitString(text.c_str(), Size(width, 0.25f * size.height),
                                                                font.fontFile, font.size - 1);
    Label* const title =
        Label::create(text, font.fontFile, static_cast<float>(fitting), Size(width, 0.5f * size.height),
                      engine::HorizontalAlignment::Center, engine::VerticalAlignment::Center);
    // Catches a label that still comes out too wide: 200 in a width of 180 is scaled by 0.9.
    if (title->getContentSize().width > width)
        title->setScale(width / title->getContentSize().width);
    title->setColor(font.color);
    title->setPosition(0.5f * size.width, 0.88f * size.height);
    // The old title is removed here, so the method can run twice in one update.
    m_background->removeChildByTag(TagTitle);
    m_background->addChild(title, onTop, TagTitle);
}

void CGiftBoxCell::initSecondFarmMark()
{
    const StoreData* const gift = gifts().getGift(m_id);
    const int farms = gift->getSceneMask();
    m_background->removeChildByTag(TagFarmMark);
    // The mask must equal one of the two values. Any other gets no mark and keeps the title at
    // full width.
    if (farms != SceneTypeDefault && farms != SceneTypeSecondFarm)
        return;
    Sprite* const mark = add(farms == SceneTypeDefault ? "panelui_if.png" : "panelui_island.png", {}, TagFarmMark);
    const Size& size = m_background->getContentSize();
    mark->setScale(0.67f);
    // Content sizes ignore the scale. A mark 60 wide is drawn 40.2 wide with its middle 16.8 from
    // the edge, so it juts out by 3.3 on the right.
    mark->setPosition(size.width - 0.28f * mark->getContentSize().width,
                      size.height - 0.35f * mark->getContentSize().height);
    updateTitle(gift->getName(), titleBesideMark);
}

void CGiftBoxCell::addAvatarSignIcon(bool show, int tag, const char* frame, const Point& place)
{
    // Removal comes before the test, so a false show clears the mark that an earlier gift left.
    m_background->removeChildByTag(tag);
    if (show)
        add(frame, place, tag)->setScale(tag == TagAvatarMark ? 0.7575f : 1);
}

// Buttons

bool CGiftBoxCell::initMenuButton(StoreData* gift)
{
    constexpr float gap = 6;
    constexpr float margin = 5;
    m_background->removeChildByTag(TagMenu);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    const Size& size = m_background->getContentSize();
    const auto makeButton = [&](const char* caption, const char* picture, GiftUseTradeMode mode)
    {
        MenuItemLabelImage* const button =
            MenuItemLabelImage::create(Zentik::localized(caption), font.fontFile, static_cast<float>(font.size),
                                       makeSprite(picture), makeSprite(picture), {this, &CGiftBoxCell::onMenuPressed});
        button->setTextColor(font.color);
        // The mode travels in the tag, and onMenuPressed reads it back from there.
        button->setTag(mode);
        const float inside = button->getContentSize().height / 2 + margin; // of the card's lower edge
        // Keeps the whole button on the card. A button 40 high needs 25: on a card of height 200
        // this beats the tenth, 20, but on one of height 300 the tenth, 30, wins.
        button->setPosition(0.5f * size.width, std::max(0.1f * size.height, inside));
        return button;
    };

    MenuItemLabelImage* use = nullptr;
    if (!gift->getBoolValue("not_in_storage"))
    {
        use = makeButton("giftbox_use_button", "button_blue3.png", GiftModeUse);
        std::string reason;
        // The lock is a picture laid on the button, which still takes presses. The reason is not
        // used here.
        if (gift->getType() == "level_activity_package" &&
            !m_giftBox->canUseLevelActivityPackage(gift->getId(), reason))
            addLock(*use);
    }
    MenuItemLabelImage* trade = nullptr;
    if (gift->getIntValue("trade_for") > 0)
        trade = makeButton("giftbox_trade_button", "button_green3.png", GiftModeTrade);
    // No menu is added for a gift without buttons; the old one is already gone.
    if (!use && !trade)
        return true;
    if (use && trade)
    {
        // Each button moves by half its own width and half the gap. Two of width 80 move 43 each
        // way, which leaves 6 between them, and unequal widths leave the same.
        use->setPositionX(use->getPositionX() - (use->getContentSize().width + gap) / 2);
        trade->setPositionX(trade->getPositionX() + (trade->getContentSize().width + gap) / 2);
    }

    engine::Menu* const menu = engine::Menu::create();
    // With the menu at the origin, the buttons' positions count from the card's corner.
    menu->setPosition(0, 0);
    for (MenuItemLabelImage* const button : {use, trade})
        if (button)
            menu->addChild(button);
    m_background->addChild(menu, 2, TagMenu);
    return true;
}

void CGiftBoxCell::addLock(MenuItemLabelImage& button)
{
    constexpr int tag = 10;
    const Size& size = button.getContentSize();
    Sprite* const lock = makeSprite("panelui_lock.png");
    // The lock stands a tenth higher than the button: for a button of 40, a picture of 80 is
    // scaled by 0.55 to 44.
    lock->setScale(1.1f * size.height / lock->getContentSize().height);
    lock->setPosition(size.width / 2, size.height / 2);
    button.addChild(lock, 10, tag);
}

void CGiftBoxCell::onMenuPressed(engine::Object* sender)
{
    auto* const button = static_cast<engine::Node*>(sender);
    // A press that ended a scroll of the list must not use a gift.
    if (!button || QMUtils::isParentScrollLayerMoved(this))
        return;
    playClick();
    const StoreData* const gift = gifts().getGift(m_id);
    if (!gift || !m_giftBox || m_giftBox->hasJustMovedUp())
        return;
    // The window may close, or show another gift here.
    const engine::Ref<CGiftBoxCell> self(this);
    const auto mode = static_cast<GiftUseTradeMode>(button->getTag());
    // The storage limit holds back only the use: a trade goes through without this test, and so
    // does the type teamtc. At the limit an alert takes the place of the use.
    if (mode == GiftModeUse && gift->getType() != "teamtc" &&
        GlobalData::instance()->isStoreItemNumReachMax(m_id, -gifts().getGiftItemCountById(m_id, false)))
    {
        constexpr int tag = 1;
        QMAlertWindow::Show(tag, Zentik::getFilledText("store_buy_max", {gift->getName()}), nullptr,
                            Zentik::localized("OK"))
            ->showIcon(IconType_Item, gift->getId());
        return;
    }
    // The list can change in this call. What follows asks the service afresh and does not read
    // gift again.
    m_giftBox->onUseTradeButtonClicked(m_id, mode, this);
    showOutGlow(false);
    // Once no gift of any type is left, the window closes, provided it is still on the farm.
    GameScene* const farm = GameScene::sharedInstance();
    // A mystery box or an alert of the last gift stands on the window.
    if (gifts().getGiftCount(GIFT_TYPE_ALL) == 0 && farm->hasLayer("CGiftBoxFreeGiftLayer") &&
        !m_giftBox->hasPanelAbove())
        farm->closeGiftBoxLayer();
}

// What moves

void CGiftBoxCell::showOutGlow(bool show)
{
    const Size& size = m_background->getContentSize();
    // The arrow depends on show alone, the glow also on the list of all gifts being open.
    const bool glows = show && gifts().getCurrentGiftType() == GIFT_TYPE_ALL;
    setZOrder(glows); // else the next cells cover the glow
    engine::Node* glow = m_background->childByTag(TagGlow);
    // The glow is made the first time it is needed, then kept and hidden. If it cannot be made,
    // glow stays null and the arrow still appears.
    if (!glow && glows && (glow = FX::createOuterGlow("outerglow2.png")))
    {
        glow->setPosition(0.5f * size.width + adjusted(1), 0.5f * size.height + adjusted(1));
        // A negative order draws the glow behind the card's own picture.
        m_background->addChild(glow, -1, TagGlow);
    }
    if (glow)
        glow->setVisible(glows);

    // The arrow is made anew each time, so its movement starts from the beginning and there are
    // never two.
    m_background->removeChildByTag(TagArrow);
    if (!show)
        return;
    Sprite* const arrow = add("image_arrows.png", {0.6f, 0.5f}, TagArrow, 2);
    // Placed and turned by the middle of its lower edge, not by its centre.
    arrow->setAnchorPoint({0.5f, 0});
    arrow->setRotation(45);
    arrow->runAction(GameUtil::getArrowAction(0.5f, 0.8f, 0.5f, {-20, -20}));
}

void CGiftBoxCell::playUsedAnimation(int count)
{
    const StoreData* const gift = gifts().getGift(m_id);
    Sprite* const icon = getIcon();
    const RewardKind* const reward = gift ? findRewardKind(*gift) : nullptr;
    // Nothing is shown for a gift that is gone, that has no reward kind or whose icon has not come
    // yet.
    if (!icon || !reward)
        return;
    // The icon's place is given in world coordinates because the label is shown on the farm scene
    // and not in the cell. A count of 3 gives x3, a space and the reward's own text.
    QMAnimation::showAnimatedLabel("x" + std::to_string(count) + " " + reward->flight, icon->convertToWorldSpaceAR({}),
                                   {255, 255, 255}, GameScene::sharedInstance(), icon, BIG_ZORDER);
}

void CGiftBoxCell::playFlyToBarnAnimation()
{
    Sprite* const icon = getIcon();
    if (!icon)
        return;
    const Point place = icon->convertToWorldSpaceAR({});
    // A copy of the icon flies, and the cell keeps its own. If no flight could be made, nothing is
    // added to the scene.
    if (Sprite* const flight =
            FX::flyToBarn(MObjectUtils::copyCCSprite(icon), place.x, place.y, nullptr, false, 0.35f, nullptr))
        GameScene::sharedInstance()->addChild(flight, BIG_ZORDER);
}

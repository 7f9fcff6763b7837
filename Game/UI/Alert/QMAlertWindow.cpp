/*
 * Builds message boxes from a layout, fills the tagged areas and buttons, and turns whatever the
 * player does to leave into one button index for the delegate. Each way of building goes through
 * initPanel first, since the steps after it look up their areas and items by tag in the panel it
 * sets. Areas and buttons that the layout lacks are mostly skipped. A menu press, a touch beside
 * the panel and the back key all end in clickedButtonAtAtIndex, which tells the delegate before
 * the window goes. The weakly held OK and close buttons decide what the back key and a touch
 * beside the panel stand for.
 */
#include "Game/UI/Alert/QMAlertWindow.h"

#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <string_view>

namespace
{
// These numbers are looked up in the loaded layouts, so they must agree with the tags there. They
// are not the indexes that a delegate hears: TagClose is 0, but so is AlertButtonOk.
enum Tag
{
    TagClose = 0,
    TagMenu = 10,
    TagOk = 12,
    TagLeft = 13,
    TagRight = 14,
    TagMessage = 20,
    TagTitle = 21,
    TagMask = 22,
    TagPortrait = 30, ///< a round frame, with an area for what is in it
    TagPicture = 31,
    TagFirstChoice = 50, ///< with an area for its title and one for its text
    TagFirstTitle = 51,
    TagFirstText = 52,
    TagSecondChoice = 60,
    TagSecondTitle = 61,
    TagSecondText = 62,
    TagPanel = 99
};

// Lies outside the AlertButton values 0 to 3, so it can't be mistaken for a press.
constexpr int noButton = -1;

// Translates an item's tag into the delegate's index: 12 gives 0, 0 gives 1, 13 gives 2 and 14
// gives 3. Any other tag gives noButton, which onMenuPressed ignores.
int getIndex(int tag)
{
    switch (tag)
    {
    case TagOk:
        return AlertButtonOk;
    case TagClose:
        return AlertButtonClose;
    case TagLeft:
        return AlertButtonLeft;
    case TagRight:
        return AlertButtonRight;
    default:
        return noButton;
    }
}

// The reference is empty when the layout had no such item or the item is gone. A hidden item
// doesn't count either, as with the OK button when two others take its place.
bool isOffered(const engine::Weak<engine::MenuItem>& item)
{
    return item && item->isVisible();
}

/// As large as the layout has the button.
void setPictures(engine::MenuItemSprite* item, const char* frame)
{
    // Read before the pictures change: each new picture is scaled to it, and the item gets it back
    // at the end.
    const engine::Size size = item->getContentSize();
    const auto makePicture = [&]
    {
        // Runs once for each of the three states, so that each has a sprite of its own.
        engine::Sprite* const picture =
            Zentik::getEngine()->getTextureManager()->spriteWithFileNameSafeToTexSet(frame, true);
        if (picture)
        {
            // Width and height are stretched separately: a picture 100 wide on a button 150 wide
            // gets a scale of 1.5, whatever its height needs.
            picture->setScaleX(size.width / picture->getContentSize().width);
            picture->setScaleY(size.height / picture->getContentSize().height);
        }
        return picture;
    };
    item->setNormalImage(makePicture());
    item->setSelectedImage(makePicture());
    item->setDisabledImage(makePicture());
    item->setContentSize(size);
}

/// A missing item is left out.
void showButton(engine::MenuItemSprite* item, const char* caption, const char* frame)
{
    if (!item)
        return;
    // Without a frame the item keeps the pictures from the layout.
    if (frame)
        setPictures(item, frame);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    menuItemAddFontAndSelected(caption, font.fontFile, font.size, item, true, true);
    // Shows the item even if the layout has it hidden. A caller that wants the layout's choice
    // must restore it afterwards.
    item->setVisible(true);
}

CFontManager::fontConfig bodyFont(bool bold)
{
    return CFontManager::shareFontManager()->getBodyTextFont(bold);
}

/// As messages have it.
CFontManager::fontConfig smallBoldFont()
{
    // A copy, of which only the size is replaced.
    CFontManager::fontConfig font = bodyFont(true);
    font.size = CFontManager::shareFontManager()->getFontSize(11);
    return font;
}

/// Takes the mark of a picture off the message that begins with it, and answers the picture's name.
std::string takePicture(std::string& message)
{
    constexpr std::string_view tag = "\x1b[icon=";
    const size_t end = message.find(']');
    // The message stays whole unless it begins with the mark and has a closing bracket. The mark
    // itself holds no bracket of that kind, so the end can't lie inside it and the length below
    // can't go under zero.
    if (!message.starts_with(tag) || end == message.npos)
        return "";
    // With "\x1b[icon=barn.png]Your barn is full." the mark has 7 characters and the bracket is at
    // 15, so the 8 characters from 7 on are "barn.png". Erasing 16 leaves "Your barn is full."
    const std::string picture = message.substr(tag.size(), end - tag.size());
    message.erase(0, end + 1);
    return picture;
}

// The same area tags are looked up inside one choice, not in the whole panel. Null when the choice
// or the area is missing.
engine::Node* findArea(engine::Node* panel, int choiceTag, int areaTag)
{
    engine::Node* const choice = panel->childByTag(choiceTag);
    return choice ? choice->childByTag(areaTag) : nullptr;
}

/// An arrow up at the icon's corner: the thing can be enlarged.
void addLevelUpBadge(engine::Sprite* icon)
{
    engine::Sprite* const badge = makeSprite("warehouse_panel_lvlup.png");
    const engine::Size& size = badge->getContentSize();
    // Half a badge to the right of the corner and half a badge below it: an icon of 80 by 80 with
    // a badge of 20 by 20 puts it at (90, 70).
    badge->setPosition(icon->getContentSize().width + size.width / 2, icon->getContentSize().height - size.height / 2);
    icon->addChild(badge);
}

/// Replaces a choice's pictures and text. False when the layout has no room for the text.
bool fillChoice(engine::Node* choice, int textTag, engine::Sprite* icon, const char* text)
{
    // The old sprites are hidden rather than removed, so the list doesn't change while it is
    // walked. The new icon must be added after this loop, or it would be hidden too.
    for (engine::Object* const object : *choice->getChildren())
        if (auto* const sprite = dynamic_cast<engine::Sprite*>(object))
            sprite->setVisible(false);
    icon->setPosition(choice->getContentSize().width / 2, choice->getContentSize().height * 0.7f);
    choice->addChild(icon);

    engine::Node* const area = choice->childByTag(textTag);
    if (!area)
        return false;
    // The text may be a fifth higher than its area: an area 50 high gives a box of 60, placed at
    // the area's middle.
    const engine::Size& size = area->getContentSize();
    engine::Label* const label =
        makeCaption(Zentik::localized(text), bodyFont(false), {size.width, size.height * 1.2f});
    label->setPosition(size.width / 2, size.height / 2);
    area->addChild(label);
    return true;
}
}

QMAlertWindow* QMAlertWindow::Show(int tag, const char* message, QMAlertWindowDelegate* delegate, const char* caption1,
                                   const char* caption2, const char* caption3, bool blueFirst, bool queued)
{
    QMAlertWindow* const window = create(message, delegate, caption1, caption2, caption3, blueFirst, queued);
    window->setTag(tag);
    // Without a running scene the window is still returned, but nothing here has taken ownership
    // of it.
    if (engine::Scene* const scene = engine::Director::instance()->getRunningScene())
        scene->addChild(window, BIGGER_ZORDER);
    return window;
}

QMAlertWindow* QMAlertWindow::create(const char* message, QMAlertWindowDelegate* delegate, const char* caption1,
                                     const char* caption2, const char* caption3, bool blueFirst, bool queued)
{
    return engine::autoreleased(new QMAlertWindow(message, delegate, caption1, caption2, caption3, blueFirst, queued));
}

// Only loads the sheet. The panel is built afterwards by initDecWarehouseFull, which can answer
// false where a constructor can't.
QMAlertWindow::QMAlertWindow()
{
    Zentik::getEngine()->getTextureManager()->loadTextureSheet("warehouse_panel.plist");
}

QMAlertWindow::QMAlertWindow(const char* message, QMAlertWindowDelegate* delegate, const char* caption1,
                             const char* caption2, const char* caption3, bool blueFirst, bool queued)
    : m_delegate(delegate), m_isQueued(queued)
{
    // If touches were switched off when the alert comes up, its buttons could not be pressed.
    engine::Director::instance()->getTouchDispatcher()->setDispatchEvents(true);
    // When the layout can't be loaded the object still exists, but without a panel. That is why
    // methods called later, such as addExtraMsg and showFace, ask for the panel first.
    if (!init() || !initPanel("QMAlertWindow.ccb"))
        return;
    addMessage(message, smallBoldFont(), engine::HorizontalAlignment::Center);
    addButtons(caption1, caption2, caption3, blueFirst);
}

QMAlertWindow::QMAlertWindow(QMAlertWindowDelegate* delegate) : m_delegate(delegate)
{
    if (!init() || !initPanel("CoinsNotEnough.ccb"))
        return;
    const auto add = [](engine::Node* area, const char* key, const CFontManager::fontConfig& font)
    { addCaption(area, Zentik::localized(key), font); };
    CFontManager* const fonts = CFontManager::shareFontManager();
    if (engine::Node* const title = getPanel()->childByTag(TagTitle))
        addCaption(title, Zentik::localized("ALERT_COINS_TITLE"), fonts->getItemNameFont(15),
                   engine::HorizontalAlignment::Left);
    addMessage(Zentik::localized("ALERT_COINS_DESC_new"), bodyFont(true), engine::HorizontalAlignment::Left);

    const CFontManager::fontConfig titleFont = fonts->getItemNameFont(13);
    add(findArea(getPanel(), TagFirstChoice, TagFirstTitle), "ALERT_COINS_BARN_TITLE", titleFont);
    add(findArea(getPanel(), TagFirstChoice, TagFirstText), "ALERT_COINS_BARN_DESC", bodyFont(false));
    add(findArea(getPanel(), TagSecondChoice, TagSecondTitle), "ALERT_COINS_SHOP_TITLE", titleFont);
    add(findArea(getPanel(), TagSecondChoice, TagSecondText), "ALERT_COINS_SHOP_DESC_new", bodyFont(false));

    // Each choice has its own button here, so the single one goes. m_okButton is never set for
    // this panel, which leaves the close button as all that the back key can stand for.
    hideOkButton();
    showButton(getItem(TagLeft), "ALERT_COINS_SELL_GOODS", nullptr);
    showButton(getItem(TagRight), "ALERT_COINS_BUY_COINS_new", nullptr);
    showCloseButton();
}

QMAlertWindow::~QMAlertWindow()
{
    Zentik::getEngine()->getTextureManager()->unloadTexture("warehouse_panel");
}

QMAlertWindow* QMAlertWindow::createDecWarehouseFullAlert(QMAlertWindowDelegate* delegate, bool twoTabs)
{
    auto* const window = new QMAlertWindow;
    // A window whose building failed comes back as null here, so the delegate is set only on a
    // finished one.
    if (!engine::autoreleased(window, window->initDecWarehouseFull(twoTabs)))
        return nullptr;
    window->setDelegate(delegate);
    return window;
}

bool QMAlertWindow::initDecWarehouseFull(bool twoTabs)
{
    // The menu is required because all buttons are looked up in it. The message area below is
    // optional.
    if (!init() || !initPanel("CoinsNotEnough.ccb") || !getPanel()->childByTag(TagMenu))
        return false;
    if (engine::Node* const area = getPanel()->childByTag(TagMessage))
    {
        const engine::Size box(area->getContentSize().width, area->getContentSize().height * 1.2f);
        engine::Label* const label =
            makeCaption(Zentik::localized(twoTabs ? "two_tabs_full_desc" : "decoration_tab_full_desc"), bodyFont(true),
                        box, engine::HorizontalAlignment::Left);
        label->setPosition(0, box.height * 0.3f);
        area->addChild(label);
    }

    hideOkButton();
    showButton(getItem(TagLeft), twoTabs ? "choose_warehouse_levelup_bt" : "choose_store_intoWarehouse_bt",
               "button_green1.png");
    if (engine::MenuItemSprite* const right = getItem(TagRight))
    {
        // showButton makes its item visible, so the layout's own setting is kept and put back: a
        // layout can leave the second button hidden.
        const bool isVisible = right->isVisible();
        showButton(right, "choose_decoration_levelup_bt", nullptr);
        right->setVisible(isVisible);
    }
    showCloseButton();

    engine::Sprite* const store = makeSprite("warehouse_panel_icon1.png");
    // With two tabs the first choice is to enlarge the warehouse, so its icon gets the badge. With
    // one it is to put things into it, which the arrow at the icon's left edge shows.
    if (twoTabs)
        addLevelUpBadge(store);
    else
    {
        engine::Sprite* const arrow = makeSprite("panelui_ba.png");
        arrow->setPosition(arrow->getContentSize().width * -0.2f, arrow->getContentSize().height / 2);
        store->addChild(arrow);
    }
    // The first choice must be there with room for its text. The second may be missing altogether,
    // but if present it needs a text area as well.
    engine::Node* const first = getPanel()->childByTag(TagFirstChoice);
    if (!first ||
        !fillChoice(first, TagFirstText, store, twoTabs ? "choose_warehouse_levelup" : "choose_store_intoWarehouse"))
        return false;
    engine::Node* const second = getPanel()->childByTag(TagSecondChoice);
    if (!second)
        return true;
    engine::Sprite* const decorations = makeSprite("warehouse_panel_icon2.png");
    addLevelUpBadge(decorations);
    return fillChoice(second, TagSecondText, decorations, "choose_decoration_levelup");
}

// Puts in the dimming mask and then the panel. Both have order 0, so adding the mask first is what
// keeps it behind the panel. The tag of the mask lets the touch settings find it later.
bool QMAlertWindow::initPanel(const char* layout)
{
    MaskLayer* const mask = MaskLayer::node({0, 0, 0, 150});
    mask->setIsCloseButtonEnabled(false);
    addChild(mask, 0, TagMask);

    // Binds the layout's buttons to onMenuPressed of this window.
    engine::Node* const panel =
        Zentik::getEngine()->getLayoutManager()->loadCCBLayout(layout, {this, &QMAlertWindow::onMenuPressed});
    if (!panel)
        return false;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    panel->setPosition(window.width / 2, window.height / 2);
    addChild(panel, 0, TagPanel);
    // From here on getPanel() answers the panel, which getItem and addMessage use without asking
    // whether it is there.
    setPanel(panel);
    return true;
}

void QMAlertWindow::addMessage(const char* message, const CFontManager::fontConfig& font,
                               engine::HorizontalAlignment alignment)
{
    engine::Node* const area = getPanel()->childByTag(TagMessage);
    if (!area || !message)
        return;
    // A copy, since takePicture cuts the mark off. That happens even when the layout has no frame
    // for the picture, so the player doesn't see the mark.
    std::string words = message;
    const std::string picture = takePicture(words);
    IconNode* const icon = picture.empty() ? nullptr : makeIcon();
    if (icon)
        icon->addSprite(Zentik::getEngine()->getTextureManager()->spriteWithFileNameSafe(picture.c_str()));
    engine::Label* const label = makeCaption(words.c_str(), font, area->getContentSize(), alignment);
    area->addChild(label);
    // Kept for addExtraMsg, which does nothing without a message.
    m_message = label;
}

// Buttons are children of the menu, not of the panel. Needs a panel; null also when the tagged
// node is another kind of item.
engine::MenuItemSprite* QMAlertWindow::getItem(int tag) const
{
    const engine::Node* const menu = getPanel()->childByTag(TagMenu);
    return menu ? dynamic_cast<engine::MenuItemSprite*>(menu->childByTag(tag)) : nullptr;
}

void QMAlertWindow::hideOkButton()
{
    if (engine::MenuItemSprite* const ok = getItem(TagOk))
        ok->setVisible(false);
}

void QMAlertWindow::showCloseButton()
{
    engine::MenuItemSprite* const close = getItem(TagClose);
    // Set even when it is null, so that getLeavingIndex knows there is no close button.
    m_closeButton = close;
    if (!close)
        return;
    close->setVisible(true);
    // The item becomes as large as its picture; without a picture it keeps the size from the
    // layout.
    if (close->getNormalImage())
        close->setContentSize(close->getNormalImage()->getContentSize());
}

// The OK button is filled first in any case. With a third caption it is hidden again, and the
// first caption goes to the left button: "Yes", null, "No" gives Yes on the left, No on the right,
// and no button that the back key could stand for.
void QMAlertWindow::addButtons(const char* caption1, const char* caption2, const char* caption3, bool blueFirst)
{
    engine::MenuItemSprite* const ok = getItem(TagOk);
    m_okButton = ok;
    const char* const firstFrame = blueFirst ? "button_blue1.png" : nullptr;
    showButton(ok, caption1, firstFrame);
    if (caption3)
    {
        hideOkButton();
        showButton(getItem(TagLeft), caption1, firstFrame);
        showButton(getItem(TagRight), caption3, blueFirst ? "button_green1.png" : nullptr);
    }
    else if (ok)
        ok->setPositionX(getPanel()->getContentSize().width / 2);

    // Only whether there is a second caption matters; its text is not read.
    if (caption2)
        showCloseButton();
}

void QMAlertWindow::setDelegate(QMAlertWindowDelegate* delegate)
{
    m_delegate = delegate;
}

void QMAlertWindow::setIsDelegateReleased(bool released)
{
    // False does nothing: a delegate once forgotten comes back only through setDelegate.
    if (released)
        m_delegate = nullptr;
}

void QMAlertWindow::addExtraMsg(const char* text, bool singleLine)
{
    engine::Node* const area = getPanel() ? getPanel()->childByTag(TagMessage) : nullptr;
    if (!area || !text || !*text || !m_message)
        return;
    const engine::Size& size = area->getContentSize();
    // A long message has smaller letters, and stands higher, than would reach into the second text.
    const float foot = -0.1f * size.height;
    const std::string& message = m_message->getString();
    const std::string& letters = m_message->getFontName();
    // With an area 100 high the foot is at -10, so the message is fitted into a height of 50 + 10
    // = 60. This must come before measuring, which uses the new size.
    m_message->setFontSize(static_cast<float>(Zentik::getEngine()->getUIContext()->autofitString(
        message.c_str(), engine::Size(size.width, size.height / 2 - foot), letters.c_str(),
        static_cast<int>(m_message->getFontSize()))));
    const float height = engine::Label::measure(message, letters, m_message->getFontSize(), size.width).height;
    m_message->setDimensions({size.width, size.height * 0.8f});
    // In the same area a message 60 high gives -10 + 30 = 20 and is placed there. One 30 high
    // gives only 5, so the lower limit of 10 holds.
    m_message->setPosition(0, std::max(size.height * 0.1f, foot + height / 2));
    const CFontManager::fontConfig font = smallBoldFont();
    // A single line is given just a width. Otherwise the text gets a box 0.4 of the area high, and
    // is placed slightly lower.
    if (singleLine)
        addCaption(area, text, font, {0, size.height * -0.25f}, size.width);
    else
        addCaption(area, text, font, {0, size.height * -0.28f}, engine::Size(size.width, size.height * 0.4f));
}

IconNode* QMAlertWindow::makeIcon()
{
    engine::Node* const area = findNode(getPanel(), {TagPortrait, TagPicture});
    if (!area)
        return nullptr;
    // Empties the area first, so that a second icon replaces the one before instead of lying on
    // it.
    area->removeAllChildren();
    IconNode* const icon = IconNode::create(area->getContentSize());
    icon->setPosition(middleOf(*area));
    area->addChild(icon);
    return icon;
}

void QMAlertWindow::showIcon(IconType type, int id)
{
    if (IconNode* const icon = makeIcon())
        icon->setIcon(type, id);
}

void QMAlertWindow::showFace(PlayerData* player)
{
    if (engine::Node* const portrait = getPanel() ? getPanel()->childByTag(TagPortrait) : nullptr)
        AvatarUtil::initNeighborAvatar(portrait, player);
}

void QMAlertWindow::setCanCloseByTouchingEmptyArea(bool can)
{
    // Flag and mask change together: once the mask lets touches through, ccTouchBegan has to take
    // them.
    m_closesByTouchBeside = can;
    // The mask would take the touches first.
    if (auto* const mask = dynamic_cast<MaskLayer*>(childByTag(TagMask)))
        mask->setTouchEnabled(!can);
}

void QMAlertWindow::setButtonHigestTouchOrder(int order)
{
    // A button that was never set or is gone is skipped. When both are in one menu, that menu just
    // gets the same order twice.
    for (const engine::Weak<engine::MenuItem>& button : {m_okButton, m_closeButton})
        if (auto* const menu = dynamic_cast<engine::Menu*>(button ? button->getParent() : nullptr))
            menu->setHighestOrder(true, order);
    // With order 5 the menus get 5 and the mask 6, so the mask doesn't take a touch before the
    // buttons.
    if (auto* const mask = dynamic_cast<MaskLayer*>(childByTag(TagMask)))
        mask->setHighestOrder(true, order + 1);
}

engine::MenuItem* QMAlertWindow::getOkButton() const
{
    // Null for the panels about coins and the full warehouse, which don't set it. In an alert with
    // two buttons it is the hidden item.
    return m_okButton;
}

void QMAlertWindow::onEnter()
{
    CBaseLayer::onEnter();
    // What the window is about must stay: a second finger there closes or changes nothing any more.
    engine::cancelTouches();
    startTouches(this, true);
}

void QMAlertWindow::onExit()
{
    // Undoes onEnter in reverse order.
    stopTouches(this);
    CBaseLayer::onExit();
}

/// A panel that an alert lies on is often its delegate too: each would keep the other for ever.
void QMAlertWindow::cleanup()
{
    CBaseLayer::cleanup();
    m_delegate = nullptr;
}

bool QMAlertWindow::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // Takes any touch that gets this far, inside the panel or not; ccTouchEnded sorts them out.
    return m_closesByTouchBeside;
}

void QMAlertWindow::ccTouchMoved(engine::Touch*, engine::Event*) {}

void QMAlertWindow::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    const engine::Node* const panel = getPanel();
    // Asked again, as the setting may have changed while the finger was down.
    if (!m_closesByTouchBeside || !panel)
        return;
    // Compared in the panel's own coordinates, so its place on the screen doesn't matter: in a
    // panel 300 by 200, (10, 10) is inside and (-5, 50) beside it.
    const engine::Rect content({}, panel->getContentSize());
    if (!content.contains(panel->convertTouchToNodeSpace(touch)) && getLeavingIndex() != noButton)
        clickedButtonAtAtIndex(getLeavingIndex());
}

int QMAlertWindow::getLeavingIndex() const
{
    // The close button goes first: an alert that offers both reports 1, not 0.
    if (isOffered(m_closeButton))
        return AlertButtonClose;
    return isOffered(m_okButton) ? AlertButtonOk : noButton;
}

bool QMAlertWindow::respondToBackBtn()
{
    // An alert with nothing to stand for the back key stays open and shows a hint. The answer is
    // true in both cases.
    if (canRespondToBackBtnNow())
        clickedButtonAtAtIndex(getLeavingIndex());
    else
        showCantRespondTips();
    return true;
}

bool QMAlertWindow::canRespondToBackBtnNow()
{
    return getLeavingIndex() != noButton;
}

void QMAlertWindow::onMenuPressed(engine::Object* sender)
{
    playClick();
    const auto* const item = dynamic_cast<engine::Node*>(sender);
    // A sender that is no node, or has an unknown tag, makes the click sound but closes nothing.
    const int index = item ? getIndex(item->getTag()) : noButton;
    if (index != noButton)
        clickedButtonAtAtIndex(index);
}

void QMAlertWindow::clickedButtonAtAtIndex(int index)
{
    // The delegate may remove the window during its call, and cleanup() then drops m_delegate.
    // These two references keep both alive until the end of this method.
    const engine::Ref<QMAlertWindow> self(this);
    const engine::Ref<QMAlertWindowDelegate> delegate(m_delegate);
    if (delegate)
        delegate->clickedButtonAtIndex(index, this);
    // What the delegate did may have emptied the queue, and put another popup there.
    CNodeQueueManager* const queue = controllers()->getNodeQueueManager();
    // Asked only after the delegate's call. A queued window that is no longer on top leaves its
    // parent directly, so that it doesn't pop another popup.
    if (m_isQueued && queue->isNodeQueueTop(this))
        queue->popNodeFromQueue(true);
    else
        removeFromParent();
}

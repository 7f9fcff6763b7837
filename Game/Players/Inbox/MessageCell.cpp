/*
 * Builds one inbox row from its message data and, for messages of the game, changes it later when
 * the player selects it. init stores message and window, then build picks one layout: a title, a
 * "see more" button, an empty-box notice, the neighbour dock or a message. Message rows are copies
 * of templates that the window hands out; their parts are found by tag through getPart, so m_row
 * has to be set before a part is filled. Names, texts and button captions come from free functions
 * that turn the message type into localized strings. setSelected and markRead reach the same
 * tagged parts afterwards to show that a message was read.
 */
#include "Game/Players/Inbox/MessageCell.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scene/ColorNode.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Players/Inbox/CMessageController.h"
#include "Game/Players/Inbox/MessageData.h"
#include "Game/Players/Inbox/MessageLayer.h"
#include "Game/Players/Inbox/MessageWindowParts.h"
#include "Game/Players/Inbox/SysMessageLayer.h"
#include "Game/Players/Inbox/UnreadGlow.h"
#include "Game/Players/Neighbours/Adding/AddNeighborDock.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/SendGifts/GiftData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"
#include "Game/UI/Widget/PlayerIconSprite.h"

#include <algorithm>
#include <set>

using engine::HorizontalAlignment;
using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Size;
using engine::VerticalAlignment;
using Zentik::getFilledText;
using Zentik::localized;
using namespace inbox;

namespace
{
constexpr int longestNames = 25;          ///< characters
constexpr const char* helper = "zedavav"; ///< the character who brings the game's own gifts

const Zentik::CGraphicsContext& graphics()
{
    return *getApp()->getGraphicsContext();
}

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

// Gives null for a missing gift as well as for an id without an item, so one test on the result
// covers both.
StoreData* getItem(const GiftData* gift)
{
    return gift ? GlobalData::instance()->getStoreData(std::string(gift->getGiftId())) : nullptr;
}

// A missing item gives an empty name, which leaves a gap in the text and spares the callers a
// check.
std::string nameOf(const StoreData* item)
{
    return item ? item->getName() : "";
}

/// Texts with one parameter are written another way than those with several.
std::string fill(const char* key, const std::string& value)
{
    return getApp()->getLocalizationManager()->getStringWithString(key, value.c_str());
}

// Names can hold characters of several bytes, so size() would give too much for a comparison with
// longestNames.
int countCharacters(const std::string& text)
{
    return getApp()->getUIContext()->getUFT8IdxOrSize(text.c_str(), -1);
}

// With nothing more to count the names stay as they are. Otherwise the localized phrase surrounds
// them, and its words add to the length that shorten measures.
std::string withMore(const std::string& names, size_t more)
{
    return more ? getLocalNameStr(names, static_cast<int>(more)) : names;
}

/// Two names whose text is too long: one of them is cut, or only counted.
std::string shorten(const std::string& first, const std::string& second, size_t more)
{
    // Example with names of 10 and 20 characters and none further: 10 + 2 + 20 = 32, so the
    // surplus is 7. The " .." that marks a cut isn't part of this sum.
    const int surplus = countCharacters(withMore(first + ", " + second, more)) - longestNames;
    // The first name is tried first. A name is cut only if at least two characters remain, and it
    // moves to the end so that the mark closes the list. With 10 and 20 characters, 10 - 7 = 3
    // remain: the second name comes whole, then 3 characters of the first.
    for (const auto& [cut, other] : {std::pair(first, second), std::pair(second, first)})
        if (const int rest = countCharacters(cut) - surplus; rest > 1)
            return withMore(other + ", " + getApp()->getUIContext()->getUTF8StrBySize(cut, rest) + " ..", more);
    // Neither name can give up enough, as with two of 30 characters: the surplus is 62 - 25 = 37,
    // which leaves -7 of either. The shorter name stays, or the second if they are equally long,
    // and the other joins the count, hence the + 1.
    return getLocalNameStr(countCharacters(first) < countCharacters(second) ? first : second,
                           static_cast<int>(more) + 1);
}

// Cases that set only the text get the plain accept caption. An empty key means that the button
// has no caption.
struct Texts
{
    std::string text;
    const char* button = "message_accept_button";
};

Texts describeGift(const MessageData& message)
{
    // This also covers a missing gift, so the gift's id can be read below without another check.
    const StoreData* const item = getItem(message.getGiftData());
    if (!item)
        return {"", ""};
    if (message.getIsFromVavuzu())
        return {fill("partner_package", item->getName())};
    // Counts the senders themselves. The name list merges equal names and drops empty ones, so the
    // two numbers can differ.
    const int senders = message.getFriendData() ? message.getFriendData()->count() : 0;
    // The string_view makes this a comparison of the text, not of two pointers.
    const bool isReturned = std::string_view(message.getGiftData()->getGiftId()) == returnGift;
    return {getFilledText("message_gift_combine", {std::to_string(senders), item->getName()}),
            isReturned ? "message_accept_button" : "message_accepte_send"};
}

Texts describeMineGift(const MessageData& message)
{
    return {fill("sf_mine_neighbor_reward", nameOf(getItem(message.getGiftData()))), "message_accepte_send"};
}

Texts describeGardenMessage(const MessageData& message, const std::string& sender)
{
    // A reward names the gift's item. Otherwise the text names the sender and the message's own
    // store item, which is a different field.
    if (message.getIsCrossReward())
        return {fill("garden_neighbor_pot_reward", nameOf(getItem(message.getGiftData())))};
    return {getFilledText("garden_remove_neighbor_pot", {sender, nameOf(message.getStoreData())})};
}

/// What is wrong with a wish, or null.
const char* findFault(const GiftData* wish)
{
    // The order matters: the gift must exist before its id is read, and the id must have text
    // before an item is looked up.
    if (!wish)
        return "Error: init wish gift message error, empty gift data";
    if (!*wish->getGiftId())
        return "Error: init wish gift message error, empty gift id";
    // Of the three texts only this one has a place for the id. buildMessage passes an id with
    // whichever text it gets, so a new text may use %s too.
    return getItem(wish) ? nullptr : "Error: init wish gift message error, invalid gift id %s";
}

// The sender is the finished name list. Only garden messages put it into their text; for the other
// types it shows in the name area alone.
Texts describe(const MessageData& message, const std::string& sender)
{
    switch (message.getMessageType())
    {
    case kMessageGift:
        return describeGift(message);
    case kMessageSendBack:
        return {localized("message_back_content"), "message_back_button"};
    case kMessageWish:
        return {fill("message_wish_content", nameOf(getItem(message.getGiftData()))), "message_send_button"};
    case kMessageNeighborInvite:
        return {localized("message_neighbor_content")};
    case kMessageCloseFriendInvite:
        return {localized("add_close_friend_message_box")};
    case kMessageSpecialInvite:
        // The message's own text wins, and an empty one gives way to the standard text with the
        // item's name. getMessage must not return null here, because its first character is read.
        return {*message.getMessage() ? message.getMessage()
                                      : fill("message_special_content", nameOf(message.getStoreData()))};
    case kMessageMineRequest:
        return describeMineGift(message);
    case kMessageGardenMessage:
        return describeGardenMessage(message, sender);
    default:
        return {"", ""};
    }
}

Label* makeLabel(const std::string& text, const CFontManager::fontConfig& font, float size, const Size& box = {},
                 VerticalAlignment vertical = VerticalAlignment::Center)
{
    Label* const label = Label::create(text, font.fontFile, size, box, HorizontalAlignment::Left, vertical);
    label->setColor(font.color);
    return label;
}

/// One line that ends in "..." where it doesn't fit.
void addLine(Node* area, const std::string& text, const CFontManager::fontConfig& font)
{
    // Callers pass the result of getPart straight in, so a template without that part simply gets
    // no line.
    if (!area)
        return;
    char line[128];
    getApp()->getUIContext()->ellipsisUTF8String(text.c_str(), area->getContentSize().width, font.fontFile, font.size,
                                                 line, sizeof line);
    Label* const label = makeLabel(line, font, static_cast<float>(font.size));
    // Anchored at the middle of its left edge, the line starts at the area's left side and is
    // centred in its height.
    label->setAnchorPoint({0, 0.5f});
    label->setPosition(0, area->getContentSize().height / 2);
    area->addChild(label);
}
}

std::string getLocalNameStr(const std::string& names, int more)
{
    return getFilledText("message_gift_sender", {names, std::to_string(more)});
}

MessageCell* MessageCell::create(MessageLayer* window, MessageData* message)
{
    auto* const cell = new MessageCell;
    return engine::autoreleased(cell, cell->init(window, message));
}

// The header only declares MessageData and MessageLayer. The destructor stands here, where both
// types are complete for the members that refer to them.
MessageCell::~MessageCell() = default;

Size MessageCell::getCCBSize()
{
    // The scale is read once, at the first call. A later change of the scale doesn't alter the
    // size of the rows.
    static const Size size(graphics().adjustedScale(430), graphics().adjustedScale(50));
    return size;
}

// Message and window are stored first because build reads both. A null message is no failure: the
// cell stays bare and init still succeeds.
bool MessageCell::init(MessageLayer* window, MessageData* message)
{
    m_pMessageData = message;
    m_window = window;
    if (!TableViewCell::init())
        return false;
    if (message)
        build();
    return true;
}

void MessageCell::build()
{
    // Messages of these two types get no layout, so their row stays bare.
    constexpr int unusedTypes[] = {6, 9};
    const int type = m_pMessageData->getMessageType();
    // The flags come before the types because title and empty rows carry a message type too.
    // Tested by type first, the title above the wishes would be built as a wish.
    if (m_pMessageData->getIsTitle())
        buildTitle();
    else if (m_pMessageData->getIsSeeMore())
        buildSeeMore();
    else if (m_pMessageData->getIsEmpty())
        buildEmptyRow();
    else if (type == kMessageAddNeighborDock)
        buildAddNeighborDock();
    else if (type == kMessageSystem)
        buildSystemMessage();
    else if (type == kMessageFamilyInvite)
        buildFamilyInvite();
    else if (m_pMessageData->getReturnCollisionObj())
        buildSystemGift();
    else if (std::find(std::begin(unusedTypes), std::end(unusedTypes), type) == std::end(unusedTypes))
        buildMessage();
}

// Rows that are no messages

void MessageCell::buildTitle()
{
    // Stays for the types without a case below. Those are also the titles that get the button to
    // accept everything.
    const char* title = "message_request_tab";
    switch (m_pMessageData->getMessageType())
    {
    case kMessageWish:
        title = "message_wish_tab";
        break;
    case kMessageNeighborInvite:
        title = "message_neighbor_tab";
        break;
    case kMessageCloseFriendInvite:
        title = "message_close_friend_request";
        break;
    case kMessageSpecialInvite:
        title = "message_special_tab";
        break;
    case kMessageFamilyInvite:
        title = "family_invite_title";
        break;
    default:
        showAcceptAll();
    }
    const CFontManager::fontConfig font = fonts().getSpecialTextFont();
    Label* const label = makeLabel(localized(title), font, static_cast<float>(font.size));
    label->setAnchorPoint({0, 0});
    label->setPosition(0, 0.1f * getCCBSize().height);
    addChild(label);
}

void MessageCell::showAcceptAll()
{
    constexpr const char* frame = "message_button_accept.png";
    MenuItemSprite* const button =
        MenuItemSprite::create(makeSprite(frame), makeSprite(frame), nullptr, {this, &MessageCell::onMenuPressed});
    // Several buttons of a cell lead to onMenuPressed, so this one needs a mark of its own.
    button->setTag(acceptAllTag);
    const CFontManager::fontConfig font = fonts().getButtonFont(12);
    menuItemAddFontAndSelected("vip_accept_all", font.fontFile, font.size, button, true, false);
    // While the feature is locked the button turns gray but stays in the menu, with its target
    // set.
    if (!VipManager::instance()->isAcceptAllUnlock())
        GameUtil::menuItemSetGray(button, true);
    const Size& size = button->getContentSize();
    // Half a button in from the right end of the row. The menu lies at the cell's origin, so these
    // are cell coordinates.
    button->setPosition(getCCBSize().width - size.width / 2, size.height / 2);
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(0, 0);
    menu->addChild(button);
    addChild(menu);
}

void MessageCell::buildSeeMore()
{
    constexpr int most = 99;
    constexpr const char* frame = "button_green4.png";
    MenuItemSprite* const button =
        MenuItemSprite::create(makeSprite(frame), makeSprite(frame), nullptr, {this, &MessageCell::onMenuPressed});
    const CFontManager::fontConfig font = fonts().getButtonFont(13);
    menuItemAddFontAndSelected("message_see_more", font.fontFile, font.size, button, true, false);
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(getCCBSize().width / 2, getCCBSize().height / 2);
    menu->addChild(button);
    addChild(menu);

    engine::Sprite* const badge = makeSprite("panel_blue.png");
    const Size& size = button->getContentSize();
    badge->setPosition(0.95f * size.width, 0.8f * size.height);
    button->addChild(badge);
    const int more = m_pMessageData->getMoreCount();
    // 99 still shows as "99" and 100 becomes "99+", which keeps the text within three characters
    // for the small badge.
    const std::string count = more > most ? std::to_string(most) + "+" : std::to_string(more);
    const CFontManager::fontConfig numbers = fonts().getStatNumberFont(10);
    const Size& badgeSize = badge->getContentSize();
    addCaption(badge, count, {numbers.fontFile, numbers.size, {255, 255, 255}},
               {badgeSize.width / 2, badgeSize.height / 2}, 0.8f * badgeSize.width);
}

void MessageCell::buildEmptyRow()
{
    // The window's flag is shared by its cells. The first empty row that gets built sets it, and
    // further ones stay bare for as long as it is set.
    if (!m_window || m_window->getIsEmpty())
        return;
    m_row = m_window->cloneEmptyNode();
    if (!m_row)
        return;
    const int type = m_pMessageData->getMessageType();
    // A pair of the row's text and its button's caption. Any type other than the two named here
    // points to the gift box.
    const auto& [text, caption] =
        type == kMessageEmptySendGift      ? std::pair("giftbox_empty_content", "giftbox_send_gift")
        : type == kMessageEmptyAddNeighbor ? std::pair("message_invitations_empty", "neighbor_add_title")
                                           : std::pair("gotogiftbox_messagepanel", "task_go_to_giftbox");
    // Lowers the copy by three quarters of its own height: one of height 80 moves down by 60 from
    // where the template places it.
    m_row->setPosition(m_row->getPositionX(), m_row->getPositionY() - 0.75f * m_row->getContentSize().height);
    addChild(m_row);
    addEmptyText(m_row, text);
    const Node* const menu = getPart(RowMenu);
    if (auto* const button = menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(RowFirstButton)) : nullptr)
    {
        const CFontManager::fontConfig font = fonts().getButtonFont(12);
        menuItemAddFontAndSelected(caption, font.fontFile, font.size, button, true, false);
        button->setTarget({this, &MessageCell::onMenuPressed});
    }
    // Set only once the row stands. If the copy fails, the next empty row can still try.
    m_window->setIsEmpty(true);
}

void MessageCell::buildAddNeighborDock()
{
    AddNeighborDock* const dock = AddNeighborDock::create(true, true);
    if (!dock)
        return;
    const Size& size = dock->getContentSize();
    // In short, x is half the row's width less the dock's full width: for a row of 430 and a dock
    // of 200, 115 - 100 = 15. With heights of 50 and 120, y is -70, so a dock taller than the row
    // starts below it.
    dock->setPosition((getCCBSize().width - size.width) / 2 - size.width / 2, getCCBSize().height - size.height);
    addChild(dock);
}

// Messages of players

Node* MessageCell::getPart(int tag) const
{
    // Null before a row is set and for a tag that the template lacks. Only direct children of the
    // row are meant; what lies inside a part has to be looked up there.
    return m_row ? m_row->childByTag(tag) : nullptr;
}

Node* MessageCell::addRow()
{
    // m_row is a weak reference: as a child of the cell the copy stays alive, and through m_row
    // getPart finds its parts.
    m_row = m_window ? m_window->cloneMessageNormalCellNode() : nullptr;
    if (!m_row)
        return nullptr;
    addChild(m_row);
    if (Node* const menu = getPart(RowMenu))
        for (const int tag : {RowFirstButton, RowSecondButton})
            if (auto* const button = dynamic_cast<engine::MenuItem*>(menu->childByTag(tag)))
            {
                button->setTarget({this, &MessageCell::onMenuPressed});
                // The first button always shows. The second, which rejects, shows only if the
                // message may be removed.
                button->setVisible(tag == RowFirstButton || m_pMessageData->canRemove());
            }
    return m_row;
}

Node* MessageCell::replaceAvatar(float scale)
{
    Node* const holder = getPart(RowAvatar);
    if (!holder)
        return nullptr;
    Node* const node = Node::create();
    // The new node shares anchor and position with the holder, so a smaller scale shrinks it
    // around that point: a holder of 50 at scale 0.8 gives 40.
    node->setContentSize({scale * holder->getContentSize().width, scale * holder->getContentSize().height});
    node->setAnchorPoint(holder->getAnchorPoint());
    node->setPosition(holder->getPosition());
    m_row->addChild(node);
    // Hidden, not removed, so getPart still finds the holder under its tag.
    holder->setVisible(false);
    return node;
}

void MessageCell::addName(const std::string& names)
{
    Node* const area = getPart(RowName);
    if (!area)
        return;
    const std::string& language = getApp()->getLocalizationManager()->getCurrentLanguage();
    const bool isDense = language == "ja" || language == "zh-Hans";
    const CFontManager::fontConfig font = isDense ? fonts().getTabTitleFont(12) : fonts().getShortParagraphTitleFont();
    const Size& size = area->getContentSize();
    // The box is twice as wide as the area, so a long list of names can run on past the area's
    // right edge before it has to wrap.
    Label* const label = makeLabel(names, font, static_cast<float>(font.size), {2 * size.width, size.height});
    label->setAnchorPoint({0, 1});
    label->setPosition(0, size.height - graphics().adjustedScale(5));
    area->addChild(label);
}

void MessageCell::addText(const std::string& text, bool wraps)
{
    Node* const area = getPart(RowText);
    if (!area)
        return;
    const CFontManager::fontConfig font = fonts().getBodyTextFont(false);
    const Size& size = area->getContentSize();
    const int largest = static_cast<int>(graphics().adjustedFontSize(12));
    Zentik::CUIContext* const fitter = getApp()->getUIContext();
    // Text that wraps is fitted to the width and height of the area, other text to the width
    // alone. The adjusted size 12 goes in as the upper bound.
    const int fitting = wraps ? fitter->autofitString(text.c_str(), size, font.fontFile, largest)
                              : fitter->autofitString(text.c_str(), size.width, font.fontFile, largest);
    Label* const label = makeLabel(text, font, static_cast<float>(fitting), {size.width, wraps ? 0 : size.height},
                                   VerticalAlignment::Top);
    label->setAnchorPoint({0, 1});
    label->setPosition(0, size.height - graphics().adjustedScale(5));
    // The tag lets the label be found again when the text changes. It is a child of the text area,
    // so getPart doesn't find it.
    area->addChild(label, 0, RowTextLabel);
}

void MessageCell::addButtonCaptions(const char* key, int fontSize)
{
    const Node* const menu = getPart(RowMenu);
    const CFontManager::fontConfig font = fonts().getButtonFont(fontSize);
    // The rejecting button gets an empty caption but the same treatment. A missing button is
    // passed over, which buildSystemGift relies on after it has removed the second one.
    for (const auto& [tag, caption] : {std::pair(RowFirstButton, key), std::pair(RowSecondButton, "")})
        if (auto* const button = menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(tag)) : nullptr)
            menuItemAddFontAndSelected(caption, font.fontFile, font.size, button, true, false);
}

void MessageCell::buildMessage()
{
    if (!addRow())
        return;
    // The first sender alone decides the picture, however many names follow. Without a sender the
    // holder gets an icon with no picture.
    if (PlayerData* const sender = m_pMessageData->getFriendData(0))
        AvatarUtil::initNeighborAvatar(replaceAvatar(), sender);
    else if (Node* const holder = getPart(RowAvatar))
    {
        const float side = graphics().adjustedFontSize(40);
        PlayerIconSprite::create("", "", holder)->setTargetSize({side, side});
    }
    // Only wishes are checked this way, as other types may come without a gift. A faulty wish is
    // logged and keeps its row and picture, but gets no name, text or captions.
    if (m_pMessageData->getMessageType() == kMessageWish)
        if (const char* const fault = findFault(m_pMessageData->getGiftData()))
        {
            const GiftData* const wish = m_pMessageData->getGiftData();
            getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::Feature, fault,
                                                         wish ? wish->getGiftId() : "");
            return;
        }
    std::string names;
    getFriendNameList(names);
    addName(names);
    const Texts texts = describe(*m_pMessageData, names);
    // Garden texts are the ones that may take several lines; the rest are shrunk to fit on one.
    addText(texts.text, m_pMessageData->getMessageType() == kMessageGardenMessage);
    addButtonCaptions(texts.button, 11);
}

void MessageCell::buildSystemGift()
{
    if (!addRow())
        return;
    // There is nothing to reject here, so the second button goes altogether. addRow would only
    // have hidden it, depending on canRemove.
    if (Node* const menu = getPart(RowMenu))
        menu->removeChildByTag(RowSecondButton);
    if (Node* const holder = getPart(RowAvatar))
    {
        // The helper's own picture is used if the neighbour list has that character; otherwise a
        // fixed image fills the place.
        if (const PlayerData* const sender = CNeighborList::sharedNeighborList()->getNeighborByUid(helper))
            PlayerIconSprite::create(sender->getPic(), sender->getPicFileName(), holder);
        else
        {
            engine::Sprite* const face = makeSprite("message_helper.png");
            face->setPosition(middleOf(*holder));
            holder->addChild(face);
        }
    }
    addName(localized("system_message_zedavav"));
    addText(fill("system_message_overlap", nameOf(getItem(m_pMessageData->getGiftData()))));
    addButtonCaptions("message_accept_button", 12);
}

void MessageCell::buildFamilyInvite()
{
    const FamilyData* const family = m_pMessageData->getFamilyData();
    // The family is tested first, so that without one no row is added and the cell stays bare.
    if (!family || !addRow())
        return;
    if (Node* const icon = replaceAvatar(0.8f))
        CLuaHelper::executeGlobalFunction("common/ui/icon.lua", "icon_util_show_item_icon",
                                          {{icon, "Node"}, family->familyIcon});
    // No name is added above, because this text already names both the player who asks and the
    // family.
    addText(getFilledText("family_invite_content", {family->reqUserName, family->familyName}));
    addButtonCaptions("message_accept_button", 12);
}

void MessageCell::getFriendNameList(std::string& names)
{
    names.clear();
    // The set sorts the names and merges equal ones, so their order isn't that of the senders, and
    // two players with the same name count once.
    std::set<std::string> all;
    for (int i = 0; PlayerData* const sender = m_pMessageData->getFriendData(i); ++i)
        all.insert(sender->getFilteredName());
    // Names that are empty after filtering don't count. If no others remain, the result is an
    // empty string.
    all.erase("");
    if (all.empty())
        return;
    const std::string& first = *all.begin();
    if (all.size() == 1)
    {
        names = first;
        return;
    }
    const std::string& second = *std::next(all.begin());
    // Example: senders A, B, A, C and one without a name leave A, B and C. A and B are shown, and
    // 3 - 2 = 1 is counted as further.
    const size_t more = all.size() - 2;
    names = withMore(first + ", " + second, more);
    // Exactly 25 characters still pass. A single name has returned above and is never cut, however
    // long it is.
    if (countCharacters(names) > longestNames)
        names = shorten(first, second, more);
}

// Messages of the game

SysMsgData* MessageCell::getSystemMessageData() const
{
    // The cell may have been made without a message, hence the first test.
    return m_pMessageData ? m_pMessageData->getSystemData() : nullptr;
}

void MessageCell::setSystemPartVisible(int tag, bool visible)
{
    if (Node* const part = getPart(tag))
        part->setVisible(visible);
}

void MessageCell::buildSystemMessage()
{
    SysMsgData* const message = getSystemMessageData();
    m_row = m_window && message ? m_window->cloneSysMsgCell() : nullptr;
    if (!m_row)
        return;
    addChild(m_row);
    // The message is passed to be changed: addSender fills in a missing avatar and frame.
    addSender(*message);
    const CFontManager::fontConfig font = fonts().getBodyTextFont(true);
    addLine(getPart(SystemRowTitle), message->title, font);

    if (const Node* const menu = getPart(SystemRowMenu))
        if (auto* const button = dynamic_cast<MenuItemSprite*>(menu->childByTag(SystemRowDelete)))
        {
            menuItemSelected(button);
            button->setTarget({this, &MessageCell::onMenuPressed});
        }
    // The button to delete appears only when the message has been read and isGet is set, so a gift
    // still waiting can't be deleted from here.
    setSystemPartVisible(SystemRowMenu, message->isGet && message->isRead);
    setSystemPartVisible(SystemRowUnread, !message->isRead);

    constexpr int secondsPerDay = 86400;
    const auto now = static_cast<int>(QMGameStateController::getServerTime());
    // Whole days, rounded down: 90000 seconds left give 1 and 86399 give 0. The max keeps messages
    // that have run out at 0 instead of a negative number.
    const int days = std::max(0, message->endTime - now) / secondsPerDay;
    if (Node* const area = getPart(SystemRowExpiry))
    {
        const Size& size = area->getContentSize();
        const char* const text = getApp()->getLocalizationManager()->getStringWithInt("system_message_expire", days);
        Label* const label = Label::create(text, font.fontFile, 0.9f * static_cast<float>(font.size));
        label->setColor({0, 102, 0});
        label->setPosition(size.width / 2, size.height / 2);
        area->addChild(label);
    }
    if (!message->isRead && message->isEnhance)
        addUnreadSign();
}

// markRead undoes both effects: it removes the glow by its tag and stops the actions of the sign.
// What is added here has to be ended there.
void MessageCell::addUnreadSign()
{
    if (Node* const avatar = getPart(SystemRowAvatar))
        addUnreadGlow(avatar, {avatar->getContentSize().width / 2, avatar->getContentSize().height / 2});
    if (Node* const sign = getPart(SystemRowSign))
        GameUtil::rapidJumpAction(sign);
}

/// The game itself, or a player whose picture shows.
void MessageCell::addSender(SysMsgData& message)
{
    const CFontManager::fontConfig font = fonts().getBodyTextFont(true);
    if (message.specialFlag != 1 && message.type != "buddy_gift")
        return addLine(getPart(SystemRowName), localized("system_message_zedavav"), font);

    // The name in the message wins. If it is empty, a known player's stored name takes its place;
    // for an unknown player it stays empty.
    std::string name = GameUtil::filterStrForAndroid(message.userName);
    engine::Ref<PlayerData> player = GlobalData::instance()->getUserDataByUid(message.fromUid.c_str());
    if (!player)
    {
        // An unknown sender gets a temporary record that holds just the id, so the avatar code
        // below has a player to work with. adopt takes over the new object, which lasts as long as
        // this reference or others to it.
        player = engine::Ref<PlayerData>::adopt(new PlayerData);
        player->setUid(message.fromUid.c_str());
    }
    else if (name.empty())
        name = player->getFilteredName();
    // Frame and avatar are written into the message itself, so they are there when the row is
    // built again. Values that came with the message are kept.
    if (!message.avatarFrame)
        message.avatarFrame = player->getCurrentAvatarFrame();
    if (!message.avatar)
        message.avatar = player->getCurrentAvatar();

    if (Node* const area = getPart(SystemRowAvatar))
    {
        Node* const avatar = Node::create();
        avatar->setContentSize(area->getContentSize());
        avatar->setAnchorPoint(area->getAnchorPoint());
        // The node is a child of the row, not of the hidden area, so its place is given as shares
        // of the row: for one of 400 by 50, x is 44 and y is 28.
        avatar->setPosition(0.11f * m_row->getContentSize().width, 0.56f * m_row->getContentSize().height);
        avatar->setScale(0.95f);
        m_row->addChild(avatar);
        AvatarUtil::initNeighborAvatar(avatar, message.avatarFrame, message.avatar, player.get(), false);
        area->setVisible(false);
        setSystemPartVisible(SystemRowSign, false);
    }
    addLine(getPart(SystemRowName), name, font);
}

void MessageCell::showCloseWhenAcceptedGift()
{
    // Looks at isGet alone, unlike buildSystemMessage, and so counts on the message being read by
    // now.
    if (const SysMsgData* const message = getSystemMessageData())
        setSystemPartVisible(SystemRowMenu, message->isGet);
}

void MessageCell::setSelected(bool selected)
{
    // Stored before the test below, so rows without a system message remember their selection too.
    m_isSelected = selected;
    SysMsgData* const message = getSystemMessageData();
    if (!message || !m_row)
        return;
    if (auto* const background = dynamic_cast<engine::ColorNode*>(getPart(SystemRowBackground)))
        background->setColor(selected ? chosenRow : engine::Color3B{255, 255, 255});
    // A survey is read when the player has answered it.
    const bool isSurvey = message->type == "survey";
    // True for an ordinary message still unread and for a survey already answered. An ordinary
    // message that was read needs nothing more, and an unanswered survey keeps its unread mark.
    if (selected && isSurvey == message->isRead)
        markRead(*message);
}

void MessageCell::markRead(SysMsgData& message)
{
    showCloseWhenAcceptedGift();
    setSystemPartVisible(SystemRowUnread, false);
    // A survey arrives here already read, so only its row is tidied and no request goes out.
    if (message.type != "survey")
        controllers()->getMessageController()->requestReadSystemMessage(&message);
    if (Node* const avatar = getPart(SystemRowAvatar))
        avatar->removeChildByTag(unreadGlowTag);
    if (Node* const sign = getPart(SystemRowSign))
        sign->stopAllActions();
    SysMessageLayer* const panel = m_window ? m_window->getSystemMessageLayer() : nullptr;
    // The flag for the whole inbox may fall only with the last unread message. Without the panel
    // that can't be known, so the flag stays.
    if (!panel || panel->hasUnReadMessage())
        return;
    GlobalData::instance()->setHasUnReadSystemEnhanceMsg(false);
    // The inbox can be open without a farm scene, so the scene is tested before its HUD is
    // fetched. The flag is cleared first, so that the update comes after the new state.
    if (HUDLayer* const hud = GameScene::hasInstance() ? hudOnScreen() : nullptr)
        hud->updateEnhanceHudStatus();
}

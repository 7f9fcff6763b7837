/*
 * Builds and runs the invite panel. init loads the layout, whose named nodes land in m_nodes, and
 * the init methods then fill those nodes with captions, id fields and two lists. A button press
 * comes in through menuCallback; typed ids go out as web requests, and their results return as
 * event centre signals, which are connected between onEnter and onExit. Closing goes through the
 * "close" animation, whose end calls close. Once the inviter is known, the inviter panel is hidden
 * and the panel for adding neighbours moves down.
 */
#include "Game/Progress/InviteAwards/InviteAchievementLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scroll/EditBox.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Progress/InviteAwards/InviteAchieveController.h"
#include "Game/Progress/InviteAwards/InviteAchieveData.h"
#include "Game/Progress/InviteAwards/InviteAchievementCell.h"
#include "Game/Progress/InviteAwards/PlayerRequests.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Game/UI/Scroll/CPageScrollView.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <string_view>

using engine::EditBox;
using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Size;
using Zentik::localized;

namespace
{
// Both the typing limit of the id fields and the length check before a request use this, so a full
// field is exactly an id of accepted length.
constexpr size_t farmIdLength = 7;

// Tags of the menu items, which menuCallback switches on. They must agree with the tags in the
// layout; a tag without a case, such as 2, plays the click and does nothing more.
enum Button
{
    ButtonClose = 0,
    ButtonAddNeighbor = 1,
    ButtonNameInviter = 3,
    ButtonCopyId = 4,
    ButtonTip = 5,
    ButtonNeighborDock = 6
};
// Tags of the children inside the template cell for an invited player. addInvitedPlayer looks the
// parts up by these numbers in every copy.
enum InvitedCellPart
{
    InvitedAvatar = 1,
    InvitedLevel = 3,
    InvitedName = 4
};

InviteAchieveContext& invitations()
{
    return *controllers()->getInviteAchieveController()->getContext();
}

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

// Needs the player data to exist, since the pointer is dereferenced at once.
PlayerData& self()
{
    return *GlobalData::instance()->getPlayerData();
}

// Upper case lets the typed id be compared with the player's own display id. The field keeps its
// text, so clearing it is left to the callers, which do so at different moments.
std::string takeTypedId(EditBox& box)
{
    std::string id = box.getText();
    return GameUtil::upperString(id);
}
}

InviteAchievementLayer* InviteAchievementLayer::create()
{
    return engine::make<InviteAchievementLayer>();
}

InviteAchievementLayer::InviteAchievementLayer() : CBaseLayer("InviteAchievementLayer") {}

// The sheets are given back when the layer is destroyed, not when it leaves the screen, so the
// layer can be entered again with its pictures in place.
InviteAchievementLayer::~InviteAchievementLayer()
{
    for (const char* const sheet : {"beautyshop", "SpecialMissionTable", "dailybonus"})
        getApp()->getTextureManager()->unloadTextureSheet(sheet);
}

// Building

bool InviteAchievementLayer::init()
{
    // Returning false at either check leaves the remaining steps undone, so no init method runs
    // without a loaded layout.
    if (!CBaseLayer::init())
        return false;
    addMask();
    getMask()->setIsCloseButtonEnabled(false);
    // While the layout loads, it reports its nodes to onAssignCCBMemberVariable. All init methods
    // below read m_nodes and therefore have to come after this call, and onEnter needs the
    // animation manager that is passed in here.
    Node* const root = addPanelLayout(*this, "Neighbor_gift.ccbi", m_animations);
    if (!root)
        return false;
    setPanel(root);

    for (const char* const button : {"btnTip", "btnNeighborDock"})
        menuItemSelected(m_nodes.get<MenuItemSprite>(button));
    initTitles();
    initAddNeighborPanel();
    initInviterPanel();
    initInvitedScrollView();
    initAchievementScrollView();
    return true;
}

// Takes in nodes that the layout addresses to this layer; for another target it returns false and
// leaves m_nodes alone.
bool InviteAchievementLayer::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    return target == this && m_nodes.assign(name, node);
}

// The layout names its handler as text. "menuCallback" is the one name resolved here, and any
// other gets an empty handler.
engine::MenuHandler InviteAchievementLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    if (target != this || std::string_view(name) != "menuCallback")
        return {};
    return {this, &InviteAchievementLayer::menuCallback};
}

void InviteAchievementLayer::initTitles()
{
    // Captions may fill nine tenths of their node, so a node 200 wide gives its title at most 180.
    constexpr float usedWidth = 0.9f;
    constexpr std::pair<const char*, const char*> titles[] = {{"titleNode", "menu_item_invite_achievement"},
                                                              {"invitedTitleNode", "invitation_invited_title"},
                                                              {"rewardTitleNode", "invitation_reward_title"}};
    const CFontManager::fontConfig font = fonts().getDialogTitleFont();
    for (const auto& [name, key] : titles)
    {
        Node* const area = m_nodes.get(name);
        // A title whose node is absent from the layout is skipped, and the others still get their
        // captions.
        if (!area)
            continue;
        const Size& size = area->getContentSize();
        addCaption(area, localized(key), {font.fontFile, static_cast<int>(adjusted(13)), {255, 255, 255}},
                   {size.width / 2, size.height / 2}, usedWidth * size.width);
    }
    // The player's own farm id, to hand on.
    const CFontManager::fontConfig buttonFont = fonts().getButtonFont(13);
    menuItemAddFontAndSelected(
        getApp()->getLocalizationManager()->getStringWithString("invitation_own_id", self().getDisplayId().c_str()),
        buttonFont.fontFile, buttonFont.size, m_nodes.get<MenuItemSprite>("copyBtn"), true, false);
}

/// A field for a farm id.
EditBox* InviteAchievementLayer::addIdBox(const char* holderName, float fontSize, const char* hint,
                                          const CFontManager::fontConfig& hintFont)
{
    constexpr float usedWidth = 0.9f;
    constexpr engine::Color3B hintColor{48, 126, 197};
    Node* const holder = m_nodes.get(holderName);
    // Callers get null when the layout lacks the holder. They store it as it is, and the send
    // methods test for it before reading an id.
    if (!holder)
        return nullptr;
    const CFontManager::fontConfig font = fonts().getFarmIdFont();
    const Size& size = holder->getContentSize();
    const char* const text = localized(hint);
    EditBox* const box = EditBox::create(size, makeNineSlice("blank.png"));
    box->setFont(font.fontFile);
    box->setFontSize(fontSize);
    box->setFontColor(font.color);
    box->setSingleLine(true);
    box->setAllCapitals(true);
    box->setMaxLength(farmIdLength);
    box->setReturnKey(engine::ReturnKey::Done);
    box->setPlaceHolder(text);
    box->setPlaceHolderFont(hintFont.fontFile);
    // The hint starts from the adjusted size 11 and is fitted to nine tenths of the field, because
    // translations differ in length.
    box->setPlaceHolderFontSize(static_cast<float>(getApp()->getUIContext()->autofitString(
        text, usedWidth * size.width, hintFont.fontFile, static_cast<int>(adjusted(11)))));
    box->setPlaceHolderFontColor(hintColor);
    box->setPosition(size.width / 2, size.height / 2);
    // The holder keeps the field as its child, which is why the layer's own pointers to the fields
    // can be Weak.
    holder->addChild(box);
    return box;
}

void InviteAchievementLayer::initAddNeighborPanel()
{
    const CFontManager::fontConfig font = fonts().getButtonFont(13);
    menuItemAddFontAndSelected("neighbor_community_search_button_add", font.fontFile, font.size,
                               m_nodes.get<MenuItemSprite>("addBtn"), true, false);
    m_neighborBox = addIdBox("addInputNode", adjusted(12), "invite_achievement_title_add_neighbour", font);
}

void InviteAchievementLayer::initInviterPanel()
{
    // With an inviter already on record no field is made, so m_inviterBox stays null.
    // sendInviterFarmId and gotInviterSearchResult both rely on that to do nothing more.
    if (invitations().getIsInvited())
        return removeInviterPanelAndInitSharePanel();
    const CFontManager::fontConfig font = fonts().getButtonFont(13);
    menuItemAddFontAndSelected("invite_achievement_button_add_invite_id", font.fontFile, font.size,
                               m_nodes.get<MenuItemSprite>("getBtn"), true, false);
    const CFontManager::fontConfig idFont = fonts().getFarmIdFont();
    m_inviterBox = addIdBox("inviterInputNode", static_cast<float>(idFont.size), "invite_text_add_invite_note", idFont);
}

void InviteAchievementLayer::initInvitedScrollView()
{
    constexpr int playersPerPage = 4;
    const engine::Array& players = *invitations().getInvitedList();
    Node* const cell = m_nodes.get("invitedCellNode");
    // This node is just the template for the copies. It is hidden before the early returns, so an
    // empty list does not show a blank player.
    if (cell)
        cell->setVisible(false);
    if (Node* const empty = m_nodes.get("noInvitedNode"))
    {
        // The note shows with zero players and is hidden from the first one on. Without players
        // the method ends here and creates no scroll view.
        empty->setVisible(players.count() < 1);
        if (players.count() < 1)
        {
            CFontManager::fontConfig font = fonts().getDialogTitleFont();
            font.size = static_cast<int>(adjusted(12));
            addCaption(empty->childByTag(1), localized("invitation_invited_noneighbor"), font);
            return;
        }
    }
    Node* const holder = m_nodes.get("invitedScrollNode");
    if (!cell || !holder)
        return;
    const Size& size = holder->getContentSize();
    const int pageCount = players.count() / playersPerPage + 1;
    CPageScrollView* const pages = CPageScrollView::create(0, true);
    pages->setViewSize(size);
    pages->setDirection(engine::ScrollDirection::Horizontal);
    pages->setPageWidth(size.width);
    pages->setContentSize({size.width * static_cast<float>(pageCount), size.height});
    holder->addChild(pages);
    int index = 0;
    // The cast is unchecked, so the invited list must hold nothing but PlayerData. The running
    // index alone decides where a player stands.
    for (engine::Object* const player : players)
        addInvitedPlayer(*pages, static_cast<PlayerData&>(*player), index++);
    pages->setPageNum(pageCount);
    pages->setCurrPage(0, false);
    pages->setFlipPageBtn(m_nodes.get<MenuItemSprite>("btnLeft"), m_nodes.get<MenuItemSprite>("btnRight"));
}

void InviteAchievementLayer::addInvitedPlayer(CPageScrollView& pages, PlayerData& player, int index)
{
    constexpr engine::Color3B color{153, 51, 0};
    constexpr int playersInWidth = 5;
    Node* const cell = MObjectUtils::copyCCNode(m_nodes.get("invitedCellNode"));
    if (!cell)
        return;
    const Size& view = pages.getViewSize();
    const Size& size = cell->getContentSize();
    // The step is cut to a whole number to keep the cells evenly spaced. With a view 503 wide it
    // is 100; a cell 80 wide at index 2 then gets x = 100 * 2.5 - 40 = 210.
    const auto step = static_cast<float>(static_cast<int>(view.width / playersInWidth));
    // The copy comes from a template that initInvitedScrollView has hidden, so it has to be made
    // visible again.
    cell->setVisible(true);
    // With the anchor in the lower left corner, half the cell's width must be subtracted from the
    // middle of its slot to centre it.
    cell->setAnchorPoint({0, 0});
    cell->setPosition(step * (static_cast<float>(index) + 0.5f) - size.width / 2,
                      static_cast<float>(static_cast<int>((view.height - size.height) / 2)));
    pages.addChild(cell);
    CFontManager::fontConfig font = fonts().getSubStatNumberFont();
    font.color = color;
    addCaption(cell->childByTag(InvitedName), player.getName(), font);
    addCaption(cell->childByTag(InvitedLevel), std::to_string(player.getLevel()), font);
    if (Node* const avatar = cell->childByTag(InvitedAvatar))
        AvatarUtil::initNeighborAvatar(avatar, &player);
}

void InviteAchievementLayer::initAchievementScrollView()
{
    Node* const cell = m_nodes.get("achieveCell");
    Node* const holder = m_nodes.get("scrollNode");
    if (!cell || !holder)
        return;
    cell->setPosition(0, 0);
    cell->setVisible(false);
    // The child with tag 0 gives the visible size of a cell. Without it, an adjusted 230 by 55 is
    // used, so rows and columns can still be laid out.
    const Node* const body = cell->childByTag(0);
    const Size cellSize = body ? body->getContentSize() : Size(adjusted(230), adjusted(55));
    const Size& room = holder->getContentSize();
    const engine::Array& achievements = *invitations().getArrAchieveData();
    const float gap = adjusted(5);
    const float side = adjusted(2);
    // Two cells share a row and an odd last one gets its own: five achievements make (5 + 1) / 2 =
    // 3 rows.
    const int rows = (achievements.count() + 1) / 2;
    // There is a gap above every row and one below the last. Three rows with height 55 and gap 5
    // need 60 * 3 + 5 = 185; a taller room wins, so that a short list still starts at the top.
    const float height = std::max(room.height, (gap + cellSize.height) * static_cast<float>(rows) + gap);

    engine::ScrollView* const list = engine::ScrollView::create(room);
    list->setDirection(engine::ScrollDirection::Vertical);
    // The anchor has to count here, since the position below is meant for the middle of the list.
    list->setIgnoreAnchor(false);
    list->setAnchorPoint({0.5f, 0.5f});
    list->setPosition(room.width / 2, room.height / 2 - adjusted(1));
    list->setContentSize({room.width, height});
    holder->addChild(list);

    for (int i = 0; i < achievements.count(); ++i)
    {
        Node* const copy = MObjectUtils::copyCCNode(cell);
        copy->setVisible(true);
        // adopt takes over the reference that new created. When it goes at the end of the pass,
        // the list still holds the cell as its child.
        const auto achievement = engine::Ref<InviteAchievementCell>::adopt(
            new InviteAchievementCell(static_cast<InviteAchieveData*>(achievements.objectAtIndex(i)), copy));
        achievement->setAchievementTableLayer(this);
        // Even indices go left and odd ones right, filling from the top. In a room 500 wide with
        // cells 230 wide and side 2, x is 2 or 268. With height 185 and a row step of 60, index 3
        // is in the second row at y = 185 - 120 = 65.
        achievement->setPosition(i % 2 ? room.width - side - cellSize.width : side,
                                 height - (gap + cellSize.height) * static_cast<float>(i / 2 + 1));
        list->addChild(achievement);
    }
    // y grows upwards, so offset 0 would show the last rows. A room of 120 with content of 185
    // gets -65, which brings the first row into view.
    list->setContentOffset({0, room.height - height});
}

// Coming and going

void InviteAchievementLayer::onEnter()
{
    CBaseLayer::onEnter();
    CQMEventCenter* const events = getApp()->getEventCenter();
    // The connections last as long as the layer is on stage. A result that arrives after onExit
    // does not reach it.
    events->sigPlayerSearchResult.connect(this, &InviteAchievementLayer::gotInviteeSearchResult);
    events->sigInviterSearchResult.connect(this, &InviteAchievementLayer::gotInviterSearchResult);
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("open");
}

void InviteAchievementLayer::onExit()
{
    // The delegate is cleared before the base class leaves, so an animation that ends later no
    // longer calls this layer.
    m_animations->setDelegate(nullptr);
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigPlayerSearchResult.disconnect(this);
    events->sigInviterSearchResult.disconnect(this);
    CBaseLayer::onExit();
}

// Removes the panel at once through the scene. The close button takes the way over leave instead,
// which plays the animation first.
void InviteAchievementLayer::close()
{
    GameScene::sharedInstance()->closeInviteAchievementLayer();
}

/// Closes when the panel has shrunk.
void InviteAchievementLayer::leave()
{
    // Set before the animation starts: from here on menuCallback ignores presses, so the layer
    // cannot send a request or start closing twice while it shrinks.
    m_isClosing = true;
    m_animations->runAnimationsForSequenceNamed("close");
}

void InviteAchievementLayer::completedAnimationSequenceNamed(const char* name)
{
    // "open" reports its end here as well, so the name has to be checked before closing.
    if (std::string_view(name) == "close")
        close();
}

void InviteAchievementLayer::menuCallback(engine::Object* sender)
{
    const auto* const item = dynamic_cast<Node*>(sender);
    // A sender that is not a node has no tag to choose by. Both this case and a closing panel
    // return before the click sound.
    if (!item || m_isClosing)
        return;
    playClick();
    switch (item->getTag())
    {
    case ButtonClose:
        return leave();
    case ButtonAddNeighbor:
        return sendInviteeFarmId();
    case ButtonNameInviter:
        return sendInviterFarmId();
    case ButtonCopyId:
        return getApp()->getApplication()->copyTextToClipBoard(self().getDisplayId().c_str());
    case ButtonTip:
        showSlides("Guide_neighbor_gift");
        return;
    case ButtonNeighborDock:
        GameScene::sharedInstance()->showAddNeighborLayer();
        return;
    }
}

void InviteAchievementLayer::showTip(const char* key)
{
    // getTip may return null, in which case no tip appears and the caller's work is done all the
    // same.
    if (TipUiUtils* const tip = TipUiUtils::getTip(localized(key)))
        addChild(tip);
}

// A neighbour by the farm id

void InviteAchievementLayer::sendInviteeFarmId()
{
    if (!m_neighborBox)
        return;
    const std::string id = takeTypedId(*m_neighborBox);
    // An id of the wrong length is refused here without asking the server. Six characters, for
    // example, bring up the tip and empty the field.
    if (id.size() != farmIdLength)
    {
        showTip("neighbor_community_farm_id_add_wrong_id");
        m_neighborBox->setText("");
        return;
    }
    // The loading screen is not dismissed in this class; the request's reply and error handlers
    // take it down.
    CLoadingScreen::show();
    QMGameStateController::instance()->syncWebService(new GetPlayerByDisplayId(id.c_str()));
}

void InviteAchievementLayer::gotInviteeSearchResult(PlayerData* player)
{
    // Null stands for an id that nobody has. The typed text stays in the field, so it can be
    // corrected.
    if (!player)
        return showTip("neighbor_community_farm_id_add_wrong_id");
    const std::string& uid = player->getUid();
    const PlayerData* const neighbor = CNeighborList::sharedNeighborList()->getNeighborByUid(uid.c_str());
    // A temporary neighbour does not count as a duplicate and can still be added for good.
    if (neighbor && !neighbor->getIsTemporaryNeighbor())
        return showTip("neighbor_community_farm_id_add_duplicated");
    // The player's own id is also a valid one for the server search, so it can only be told apart
    // here, by uid.
    if (uid == self().getUid())
        return showTip("neighbor_community_farm_id_add_self");
    engine::Array* const uids = engine::Array::create();
    // The request takes an array of engine strings, even for a single player.
    uids->addObject(engine::String::create(uid));
    QMGameStateController::instance()->syncWebService(new AddNeighbor(uids, "farm_id"));
    if (m_neighborBox)
        m_neighborBox->setText("");
    // This tells that the wish was sent, not that it was granted. The server's answer goes out as
    // sigAddNeighborRespond, which this layer does not connect to.
    showTip("neighbor_community_farm_id_add_sent");
}

// The friend who invited the player

void InviteAchievementLayer::sendInviterFarmId()
{
    // Checked again at the press, since an inviter can be named only once.
    if (!m_inviterBox || invitations().getIsInvited())
        return;
    const std::string id = takeTypedId(*m_inviterBox);
    // Emptied whatever comes next, unlike the neighbour field, so after a refused id the player
    // types it anew.
    m_inviterBox->setText("");
    // Naming oneself as the inviter is refused here, before any request is made.
    if (id.size() != farmIdLength || id == self().getDisplayId())
        return showTip("neighbor_community_farm_id_add_wrong_id");
    CLoadingScreen::show();
    QMGameStateController::instance()->syncWebService(new InviteFriend(id.c_str()));
}

/// The coins are paid already.
void InviteAchievementLayer::gotInviterSearchResult(bool found)
{
    if (!found)
        return showTip("neighbor_community_farm_id_add_wrong_id");
    // Without a field the inviter panel was not set up, so there is nothing to reward or to take
    // away.
    if (!m_inviterBox)
        return;
    if (const Node* const icon = m_nodes.get("spriteCoins"))
    {
        const Size& size = icon->getContentSize();
        // Only the picture of the payment: nothing is added to the player's coins here. With 20
        // confirmed coins the text is "+20 Coins", starting from the middle of the icon.
        QMAnimation::flyRewards("+" + std::to_string(invitations().getConfirmCoins()) + " Coins",
                                icon->convertToWorldSpace({size.width / 2, size.height / 2}),
                                GameScene::sharedInstance(), BIG_ZORDER);
    }
    removeInviterPanelAndInitSharePanel();
}

/// The other panel takes more of the room.
void InviteAchievementLayer::removeInviterPanelAndInitSharePanel()
{
    constexpr float share = 0.6f;
    if (Node* const panel = m_nodes.get("inviterPanel"))
        panel->setVisible(false);
    // The field is taken out for good, while the panel around it is merely hidden.
    if (m_inviterBox)
        m_inviterBox->removeFromParent();
    if (Node* const dock = m_nodes.get("btnNeighborDock"))
        dock->setVisible(true);
    // The shift is relative, so this method must run once for a layer; a second run would push the
    // panel down again. At y = 200.5 and height 100.7 the new y is 200.5 - 0.6 * 100 = 140.5, cut
    // to 140.
    if (Node* const panel = m_nodes.get("addPanel"))
        panel->setPositionY(static_cast<float>(static_cast<int>(
            panel->getPositionY() - share * static_cast<float>(static_cast<int>(panel->getContentSize().height)))));
}

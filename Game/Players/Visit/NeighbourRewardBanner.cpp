/*
 * Lays the controls of a visit over a farm: the owner's message, a button that first collects the
 * reward and then leads on to the next neighbour, the farm's sign with its buttons, and a horn for
 * neighbours long absent. init() builds board, collect button and horn; the sign waits for the
 * first onEnter, and its buttons are made anew on every entry. The visited player is read from the
 * shared neighbour list whenever he is needed, while a market script stands in for much of this
 * with strangers. Answers to the questions come back to clickedButtonAtIndex.
 */
#include "Game/Players/Visit/NeighbourRewardBanner.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Players/Neighbours/Adding/CAddCloseFriendLayer.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/CNeighborListWithSorting.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Players/Neighbours/Requests/CFavoriteNeighborFarm.h"
#include "Game/Players/Neighbours/Requests/LikeNeighborFarm.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/CRewardAnimator.h"
#include "Game/UI/Animation/CollectRewardData.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/ConstLayer.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Util/NearestInt.h"

using engine::Menu;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
// The menus and the strip with the likes are removed and made again under the same tag, so a tag
// must stay unique among the children of its parent.
enum Tag : int
{
    TagLikeCount = 9,
    TagSignMenu = 11,
    TagRemoveMenu = 13,
    TagFavorite = 21,
    TagRemove = 22,
    TagLike = 23,
    TagInfo = 24,
    TagMessage = 2001,
    TagCollectMenu = 2002,
    TagBoard = 9527
};
// The three questions share one delegate method, which tells them apart by these tags.
enum Alert : int
{
    AlertHorn = 1000,
    AlertRemove = 10001,
    AlertAddFriend = 10002
};
constexpr const char* market = "market/controller.lua";

// The result is dereferenced unchecked, so the list must hold a visited neighbour for as long as
// the banner is in use.
NeighborData& visited()
{
    return *CNeighborList::sharedNeighborList()->neighbor();
}

CNeighborController* controller()
{
    return controllers()->getNeighborController();
}

bool isStranger()
{
    return GlobalData::instance()->isStranger();
}

float roundedCorner()
{
    return adjusted(static_cast<float>(getApp()->getGraphicsContext()->getScreenRoundedRectangleOffset()));
}

std::string askMarket(const char* function)
{
    return CLuaHelper::askText(market, function);
}

std::string withName(const char* key)
{
    return getApp()->getLocalizationManager()->getStringWithString(key, visited().getName().c_str());
}

/// About the player who is visited.
void ask(int tag, const std::string& question, QMAlertWindowDelegate* delegate)
{
    // The "OK" comes first, and clickedButtonAtIndex acts on index 0 alone.
    QMAlertWindow::Show(tag, question.c_str(), delegate, "OK", "cancel")->showFace(&visited());
}

MenuItemSprite* addButton(Node* menu, const char* frame, int tag, const Point& place, engine::MenuHandler handler)
{
    MenuItemSprite* const item = MenuItemSprite::create(makeSprite(frame), nullptr, nullptr, std::move(handler));
    menuItemSelected(item);
    item->setPosition(place);
    menu->addChild(item, 0, tag);
    return item;
}

/// On the way home the board is gone, while a finger may still lie on its place.
void tint(Sprite* board, uint8_t light)
{
    if (board)
        board->setColor({light, light, light});
}

/// 2 after a long absence, 1 after a shorter one, else 0.
int getAbsence()
{
    constexpr double day = 86400;
    // Without a known last login there is nothing to count from, so this reads as no absence.
    if (visited().getIsNpc() || isStranger() || visited().getLastLoginTime() <= 0)
        return 0;
    const ConfigData& config = *GlobalData::instance()->getConfigData();
    // The cast drops the started day: 7.9 days count as 7.
    const int days = static_cast<int>((QMGameStateController::getServerTime() - visited().getLastLoginTime()) / day);
    // This limit is inclusive and the one below is not. If the settings were 14 and 7 days, 14
    // days would give 2, 8 days 1, and 7 days 0.
    if (days >= config.getPullingBackInactiveNeighborDaysRedHorn())
        return 2;
    return days > config.getPullingBackInactiveNeighborDays() ? 1 : 0;
}
}

NeighbourRewardBanner* NeighbourRewardBanner::create(HUDLayer* hud)
{
    auto* const banner = new NeighbourRewardBanner(hud);
    return engine::autoreleased(banner, banner->init());
}

// The HUD may be null. The collect button then gets no icon at first, and showNextRewardBanner
// looks for the HUD on screen.
NeighbourRewardBanner::NeighbourRewardBanner(HUDLayer* hud) : m_hud(hud) {}

NeighbourRewardBanner::~NeighbourRewardBanner()
{
    // The panel can outlive the banner, and its close function points here.
    if (m_friendPanel)
        m_friendPanel->setCloseFunc({});
}

bool NeighbourRewardBanner::init()
{
    // The sheets come before the pieces built below, which take their pictures by frame name.
    getApp()->getTextureManager()->loadTextureSheet("neighbour.plist");
    getApp()->getTextureManager()->loadTextureSheet("farmbeauty.plist");
    if (!Layer::init())
        return false;
    // The board has to be first: the collect button is placed by its size and hangs on it, and the
    // arrow depends on whether its label turned out to be expandable.
    initBoard();
    initCollectButton();
    initHornButton();
    return true;
}

// What the owner says, along the lower edge

Node* NeighbourRewardBanner::makeBoardLabel(const Size& box, bool fits)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
    CLuaHelper::Values results;
    // The script builds the label, since the message may contain emotions. It returns the label
    // and whether there is more to unfold. The colour parts are widened to int to be passed as
    // numbers.
    CLuaHelper::executeGlobalFunction("common/emotion/QMSLabel.lua", "createQmsEmotionLabel",
                                      {m_message, box.width, box.height, fits, std::string(font.fontFile), font.size,
                                       int{font.color.r}, int{font.color.g}, int{font.color.b}},
                                      results, 2);
    // Callers take null as "no label" and leave the text out.
    if (results.size() < 2)
        return nullptr;
    // Once set, the flag stays, so the label made later for the unfolded board can't take it back.
    m_isExpandable = m_isExpandable || CLuaHelper::getBoolValue(results[1]);
    const auto* const label = std::get_if<engine::LuaValue::Instance>(&results[0].data);
    return label ? dynamic_cast<Node*>(label->object.get()) : nullptr;
}

void NeighbourRewardBanner::initBoard()
{
    m_background = makeSprite("neighbours_back3.png");
    const Size size = m_background->getContentSize();
    // The bar's centre lies half its height plus a small margin above the lower edge, a little
    // left of the middle to leave room for the collect button.
    m_background->setPosition(0.48f * getContentSize().width, size.height / 2 + adjusted(2));
    addChild(m_background);

    // The text is kept in a member because the unfolded board makes a second label from it.
    m_message = isStranger() ? askMarket("getStrangeBoardMessage") : visited().getBoardMessage();
    if (m_message.empty())
        m_message = Zentik::localized("default_message_status_message_board");
    if (Node* const label = makeBoardLabel({0.8f * size.width, 0.9f * size.height}, true))
    {
        label->setAnchorPoint({0.5f, 0.5f});
        label->setPosition(0.525f * size.width, size.height / 2);
        label->setScale(0.9f);
        m_background->addChild(label, 0, TagMessage);
    }

    Node* const avatar = Node::create();
    avatar->setContentSize({0.9f * size.height, 0.9f * size.height});
    avatar->setPosition(0.05f * size.height, 0.07f * size.height);
    m_background->addChild(avatar);
    // The script fills the same empty node for a stranger, whose portrait isn't taken from the
    // neighbour's data.
    if (isStranger())
        CLuaHelper::executeGlobalFunction(market, "showEMartStrangerAvatar", "Node", avatar);
    else
        AvatarUtil::initNeighborAvatar(avatar, visited().getCurrentAvatarFrame(), visited().getCurrentAvatar(),
                                       &visited(), false);
}

void NeighbourRewardBanner::showAllBoardMessage(bool unfold)
{
    // The large board is built at the first unfolding and afterwards just shown or hidden. Folding
    // before it exists changes no more than the flag and the arrow.
    m_isExpanded = unfold;
    if (m_arrow)
        m_arrow->setRotation(unfold ? 0.0F : 180.0F);
    Node* board = m_background->childByTag(TagBoard);
    if (!board && unfold)
    {
        const Size size = m_background->getContentSize();
        // Unlike the label in the bar, this one is not asked to fit; its height then decides that
        // of the paper.
        Node* const label = makeBoardLabel({0.8f * size.width, size.height}, false);
        if (!label)
            return;
        auto* const paper = engine::NineSliceSprite::create(m_background->getDisplayFrame());
        const Size whole(size.width, label->getContentSize().height + adjusted(20));
        paper->setContentSize(whole);
        // The paper's position is worked out from 90% of the bar's height upwards. With a bar 100
        // high and a paper 200 high it is 90 + 100 = 190. The order of -1 below puts the paper
        // behind the bar, which hides the overlap.
        paper->setPosition(size.width / 2, 0.9f * size.height + whole.height / 2);
        label->setAnchorPoint({0.5f, 0.5f});
        label->setPosition(whole.width / 2, whole.height / 2);
        paper->addChild(label);
        m_background->addChild(paper, -1, TagBoard);
        board = paper;
    }
    if (board)
        board->setVisible(unfold);
}

// The reward for the visit, and the way on

void NeighbourRewardBanner::initCollectButton()
{
    if (isStranger())
    {
        // The script adds its own button to the bar. m_collectButton and m_arrow stay null for a
        // stranger, which is why other methods check them.
        CLuaHelper::executeGlobalFunction(market, "addNeighborButtonForEMartStranger", "Sprite", m_background.get());
        return;
    }
    // The caption is empty because the HUD puts an icon on the button; without a HUD a text is set
    // later by showNextRewardBanner.
    m_collectButton = MenuItemLabelImage::create("", "Marker Felt", adjusted(18), makeSprite("panelui_bu1.png"),
                                                 nullptr, {this, &NeighbourRewardBanner::onCollect});
    const Size button = m_collectButton->getContentSize();
    if (m_hud)
    {
        Node* const icon = Node::create();
        const Size size(0.6f * button.width, 0.6f * button.height);
        icon->setContentSize(size);
        icon->setAnchorPoint({0.5f, 0.5f});
        const auto add = [&](const char* frame, float x, float width)
        {
            Sprite* const part = makeSprite(frame);
            // Width and place are shares of the icon. On a button 100 wide the icon is 60 wide:
            // the coins are 36 wide around 18 and the XP 36 wide around 42, so they overlap by 12.
            part->setScale(width * size.width / part->getContentSize().width);
            part->setPosition(x * size.width, size.height / 2);
            icon->addChild(part);
        };
        // The choice matches onCollect, where a close friend gives a package and others give XP
        // and coins.
        if (GlobalData::instance()->isBuddy())
            add("panel_friend_gift.png", 0.5f, 1);
        else
        {
            add("icon_coins.png", 0.3f, 0.6f);
            add("icon_xp.png", 0.7f, 0.6f);
        }
        m_hud->setup(m_collectButton, icon, 0, 0);
    }
    const Size bar = m_background->getContentSize();
    // The gap is the room between the bar's right end and the banner's. For a banner 1000 wide and
    // a bar of 800 around 480 it is 1000 - 480 - 400 = 120, so the button goes to 800 + 30 = 830,
    // counted from the bar's left end.
    const float gap = getContentSize().width - m_background->getPosition().x - bar.width / 2;
    m_collectButton->setPosition(bar.width + gap / 4,
                                 m_background->getPosition().y - adjusted(3) - 0.45f * roundedCorner());
    Menu* const menu = Menu::create();
    menu->setPosition(0, 0);
    menu->addChild(m_collectButton.get(), 0, collectTag);
    m_background->addChild(menu, 0, TagCollectMenu);
    // The mark says that the player has helped here already.
    if (visited().getCanhelp())
        showNextRewardBanner();

    if (!m_isExpandable)
        return;
    m_arrow = makeSprite("neighbours_button_down.png");
    m_arrow->setPosition(0.95f * bar.width, bar.height / 2);
    m_arrow->setColor({255, 38, 0});
    m_arrow->setOpacity(100);
    // The arrow starts in the folded position, the same that showAllBoardMessage(false) gives it.
    m_arrow->setRotation(180);
    m_background->addChild(m_arrow);
}

void NeighbourRewardBanner::onCollect(engine::Object*)
{
    // Neighbour and friendship are read before the award is accepted, so the animation shows the
    // reward that belonged to this tap.
    const PlayerData* const neighbor = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    const bool isFriend = GlobalData::instance()->isBuddy();
    controller()->neighborAwardAccepted();
    // Done at once, so that the next tap leads on instead of collecting a second time.
    showNextRewardBanner();
    if (isFriend)
    {
        if (!neighbor)
            return;
        // It lies in the gift box already.
        constexpr int giftKind = 18;
        CollectRewardData reward;
        reward.kind = giftKind;
        reward.itemId = controller()->getVisitPackageIDByEXP(neighbor->getRelationExp());
        reward.amount = 1;
        // An id of 0 or less means there is no package to show, and the animation is left out.
        if (reward.itemId > 0)
            CRewardAnimator::startAnimation(m_collectButton.get(), reward, false);
    }
    else
        showTextAnimation("+5 XP, +10 Coins", true);
    getApp()->getAudioService()->playEffect("neighbor_collect.mp3");
}

void NeighbourRewardBanner::showTextAnimation(const std::string& text, bool isList)
{
    HUDLayer* const hud = m_hud.get();
    if (!hud || !m_collectButton)
        return;
    // The button's position counts from the bar, since its menu lies at the bar's origin. So it is
    // the bar that converts it to the world, before the label is moved up and to the left.
    const Point place = m_background->convertToWorldSpace(m_collectButton->getPosition()) + Point(-90, 45);
    QMAnimation::showAnimatedLabel(text, place, {255, 255, 255}, hud, isList, false, BIG_ZORDER);
}

void NeighbourRewardBanner::showNextRewardBanner()
{
    HUDLayer* const hud = m_hud ? m_hud.get() : hudOnScreen();
    if (hud)
    {
        // The old icon is taken off before the new one is set up, or both would lie on the button.
        hud->unsetup(m_collectButton);
        hud->setup(m_collectButton, "panelui_next.png", false, 0, 0);
    }
    else
        m_collectButton->setTextString(Zentik::localized("neighbor_next_button"), 0);
    // The same button is kept and just gets another target: from here on a tap calls onNext and no
    // longer onCollect.
    m_collectButton->setTarget({this, &NeighbourRewardBanner::onNext});
}

void NeighbourRewardBanner::onNext(engine::Object*)
{
    // Further taps are shut out while the journey is being prepared. openWayOn turns the button on
    // again.
    m_collectButton->setEnabled(false);
    getApp()->getAudioService()->playEffect("panel.mp3");
    if (!controller()->visitNextNeighbor() && m_hud)
        m_hud->addChild(TipUiUtils::getTip(Zentik::localized("NO_MORE_NEIGBOR_TIP")));
}

void NeighbourRewardBanner::openWayOn()
{
    // Strangers have no collect button of this kind.
    if (m_collectButton)
        m_collectButton->setEnabled(true);
}

// The farm's sign

void NeighbourRewardBanner::initFarmSign()
{
    // Only a neighbour has a chosen sign; otherwise 0 is asked for. An empty path falls back to
    // the first sign.
    std::string frame = VipManager::instance()->getSignImagePath(
        GlobalData::instance()->isNeighbor() ? visited().getSelFarmSignId() : 0);
    if (frame.empty())
        frame = "farm_sign_1_big.png";
    constexpr float scale = 0.65f;
    constexpr float belowCounters = 50;
    MenuItemSprite* const sign = MenuItemSprite::create(makeSprite(frame.c_str()), makeSprite(frame.c_str()), nullptr,
                                                        {this, &NeighbourRewardBanner::onInfo});
    const Size size = sign->getContentSize();
    sign->setScale(scale);
    // The position is the centre, so half the scaled height is taken off as well to keep the
    // sign's upper edge clear of the counters.
    sign->setPosition(getContentSize().width / 2,
                      getContentSize().height - adjusted(belowCounters) - scale * size.height / 2);
    m_sign = sign;
    Menu* const menu = Menu::create();
    menu->setPosition(0, 0);
    menu->addChild(sign);
    addChild(menu);

    const std::string name = isStranger() ? askMarket("getStrangerName") : visited().getName();
    const std::string title =
        name.empty() ? Zentik::localized("neighbour")
                     : getApp()->getLocalizationManager()->getStringWithString("neighbour_farm_title", name.c_str());
    // The label hangs on a scaled sign, so its own scale of 1 / 0.65 cancels that out and the text
    // keeps its true size. The box is therefore given in scaled measures: a sign 400 wide appears
    // 260 wide and leaves 208 for the text.
    engine::Label* const label = makeCaption(title, CFontManager::shareFontManager()->getWhiteMainTextFont(),
                                             {0.8f * scale * size.width, 0.6f * scale * size.height});
    label->setScale(1 / scale);
    label->setColor({255, 255, 255});
    label->setPosition(size.width / 2, 0.45f * size.height);
    sign->addChild(label, 2);
}

void NeighbourRewardBanner::initSignButtons()
{
    // The old menu goes first, so this can be called again whenever a like or a favourite changes
    // the pictures.
    removeChildByTag(TagSignMenu);
    if (isStranger() || !m_sign)
        return;
    // The HUD of the farm before this one gives the pictures up when it goes.
    getApp()->getTextureManager()->loadTextureSheet("neighbour.plist");
    const engine::Rect sign = m_sign->getBoundingBox();
    Menu* const menu = Menu::create();
    // The menu starts at the sign's lower left corner, and at() takes shares of the sign's size.
    // For a sign of 200 by 100, at(1.22, 0.45) is (244, 45), which lies 44 to the right of the
    // sign, while a negative share lies to its left.
    menu->setPosition(sign.origin);
    addChild(menu, 1, TagSignMenu);
    const auto at = [&](float x, float y) { return Point(x * sign.size.width, y * sign.size.height); };
    addButton(menu, visited().getIsLiked() ? "neighbours_like1.png" : "neighbours_like0.png", TagLike, at(1.22f, 0.45f),
              {this, &NeighbourRewardBanner::onLike});
    const engine::Rect board = m_background->getBoundingBox();
    // The favourite button belongs to the portrait on the board but hangs in the sign's menu. Its
    // place is found in the banner's space first, and the menu's origin is then subtracted.
    const Point portrait = board.origin + Point(0.2f * board.size.height, 0.8f * board.size.height);
    addButton(menu, visited().getIsFavorite() ? "kitchenbutton_like0.png" : "kitchenbutton_like0_0.png", TagFavorite,
              portrait - sign.origin, {this, &NeighbourRewardBanner::onFavorite})
        ->setScale(0.7f);
    if (!visited().getIsNpc() && !visited().getIsTemporaryNeighbor())
        addButton(menu, "message_tips.png", TagInfo, at(-0.15f, 0.5f), {this, &NeighbourRewardBanner::onInfo});
}

void NeighbourRewardBanner::onInfo(engine::Object*)
{
    CLuaHelper::executeGlobalFunction("farmstatus/neighborFarmStatus.lua", "showNeighborInfo");
}

void NeighbourRewardBanner::onFavorite(engine::Object*)
{
    playClick();
    const bool isFavorite = !visited().getIsFavorite();
    // The change is shown without looking at a reply from the server. It is written to the visited
    // player and to his entry in the list, which are updated separately.
    QMGameStateController::instance()->syncWebService(
        new CFavoriteNeighborFarm(visited().getUid().c_str(), isFavorite));
    visited().setIsFavorite(isFavorite);
    if (PlayerData* const neighbor = CNeighborList::sharedNeighborList()->getCurrentNeighbor())
        neighbor->setIsFavorite(isFavorite);
    initSignButtons();
}

void NeighbourRewardBanner::onLike(engine::Object*)
{
    playClick();
    // While the strip with the count is up, further taps have no effect beyond the click.
    if (childByTag(TagLikeCount))
        return;
    const char* key = "like_count_neighbor_already";
    if (!visited().getIsLiked())
    {
        key = "like_count_neighbor";
        QMGameStateController::instance()->syncWebService(
            new LikeNeighborFarm(visited().getUid(), visited().getDisplayId(), visited().getName()));
        // The sum is formed in 64 bits, so adding 1 can't overflow an int before nearestInt turns
        // it back into one.
        visited().setLikeCount(nearestInt(int64_t{visited().getLikeCount()} + 1));
        visited().setIsLiked(true);
        initSignButtons();
    }
    constexpr float seconds = 3;
    // The count is read after the like was added: with 41 likes before, a new one shows 42. For a
    // farm liked earlier the number stays and just the wording differs.
    const std::string text = getApp()->getLocalizationManager()->getStringWithInt(key, visited().getLikeCount());
    engine::Label* const label = makeCaption(text, CFontManager::shareFontManager()->getWhiteMainTextFont(),
                                             {getContentSize().width / 2, adjusted(16)});
    label->setPosition(getContentSize().width / 2, getContentSize().height - adjusted(90));
    addStrip(*label);
    addChild(label, 2, TagLikeCount);
    // Taking the strip away also lets the next tap on the like button through.
    scheduleOnce({this, &NeighbourRewardBanner::hideLikeCount}, seconds);
}

void NeighbourRewardBanner::hideLikeCount(float)
{
    removeChildByTag(TagLikeCount);
}

// No longer a neighbour, or a close friend

void NeighbourRewardBanner::initRemoveAndAddButtons()
{
    // As with the sign's buttons, the old menu is dropped first. Strangers, computer players and
    // players without a uid then get none, nor does anyone before the sign is there to place it
    // by.
    removeChildByTag(TagRemoveMenu);
    CNeighborList& neighbors = *CNeighborList::sharedNeighborList();
    if (isStranger() || visited().getUid().empty() || visited().getIsNpc() || !m_sign)
        return;
    const engine::Rect sign = m_sign->getBoundingBox();
    Menu* const menu = Menu::create();
    menu->setPosition(sign.origin.x + sign.size.width + adjusted(51), sign.origin.y + 0.45f * sign.size.height);
    addChild(menu, 1, TagRemoveMenu);
    const MenuItemSprite* const remove =
        addButton(menu, "allbutton_delete.png", TagRemove, {}, {this, &NeighbourRewardBanner::onRemove});
    // A close friend can be removed but not added again, so one button is enough.
    if (visited().isBuddy())
        return;
    // The second button stands to the right of the first, by that one's width and a small space.
    const Point place(remove->getContentSize().width + adjusted(5), 0);
    const CNeighborListWithSorting* const friends = neighbors.getListWithSorting(true);
    const int count = friends ? static_cast<int>(friends->getNeighborsCount()) : 0;
    // A temporary neighbour has to become a real one before he can be asked for close friendship.
    // Others get the friend button while there is room and no request is pending: with a limit of
    // 5 it is offered at 4 friends, but not at 5.
    if (visited().getIsTemporaryNeighbor())
        addButton(menu, "neighbours_button_01.png", 0, place, {this, &NeighbourRewardBanner::onAddNeighbor});
    else if (count < controller()->getCloseFriendLimit() && !neighbors.closeFriendRequesHasSend(visited().getUid()))
        addButton(menu, "allbutton_buddy.png", 0, place, {this, &NeighbourRewardBanner::onAddFriend});
}

void NeighbourRewardBanner::addThisNeighborAsBuddy()
{
    ask(AlertAddFriend, Zentik::localized("buddy_add_from_neighbor"), this);
}

void NeighbourRewardBanner::onFriendAsked()
{
    // Called when the friend panel closes. The whole menu goes, the remove button included, until
    // the next onEnter builds it again.
    removeChildByTag(TagRemoveMenu);
}

void NeighbourRewardBanner::removeNeighbor()
{
    ask(AlertRemove,
        visited().isBuddy() ? Zentik::localized("confirm_remove_close_friend")
                            : withName("neighbor_cell_remove_confirm"),
        this);
}

void NeighbourRewardBanner::onAddNeighbor(engine::Object* sender)
{
    addThisTempAdNeighbor();
    if (auto* const button = dynamic_cast<Node*>(sender))
        button->setVisible(false);
}

void NeighbourRewardBanner::addThisTempAdNeighbor()
{
    PlayerData* const neighbor = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    // A request already under way ends here too, so a second call sends nothing.
    if (!neighbor || neighbor->getIsNpc() || neighbor->isBuddy() || !neighbor->getIsTemporaryNeighbor() ||
        neighbor->getIsTemporaryNeighborAdding())
        return;
    neighbor->setIsTemporaryNeighborAdding(true);
    neighbor->setIsTemporaryNeighborAddingSend(true); // else the list of neighbours would ask again
    controller()->addRandomPlayer(neighbor);
    CGameMapHelper::showTopTipMessage(Zentik::localized("text_success_sent_drift_bottle"));
}

// A neighbour who stays away

void NeighbourRewardBanner::initHornButton()
{
    // A normal horn stands for the shorter absence and a red one for the longer; without an
    // absence m_hornButton stays null.
    const int absence = getAbsence();
    if (absence == 0)
        return;
    m_hornButton = MenuItemLabelImage::create(
        "", "Marker Felt", adjusted(18),
        makeSprite(absence == 1 ? "neighbours_loudspeaker.png" : "neighbours_loudspeaker_red.png"), nullptr,
        {this, &NeighbourRewardBanner::onHorn});
    const Size size = m_hornButton->getContentSize();
    m_hornButton->setPosition(getContentSize().width - size.width / 2 - roundedCorner(),
                              0.64f * getContentSize().height + size.height);
    Menu* const menu = Menu::create();
    menu->setPosition(0, 0);
    menu->addChild(m_hornButton.get());
    addChild(menu);
}

MenuItemLabelImage* NeighbourRewardBanner::getHornButton() const
{
    return m_hornButton.get();
}

void NeighbourRewardBanner::onHorn(engine::Object*)
{
    // The absence is worked out again at the tap, so the wording fits the present state, and
    // nothing is asked if it has become 0.
    if (const int absence = getAbsence())
        ask(AlertHorn,
            withName(absence == 1 ? "pullingback_visitneighboralert_ask"
                                  : "pullingback_visitneighboralert_ask_twoweeks"),
            this);
}

void NeighbourRewardBanner::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (index != 0 || !window)
        return;
    CNeighborList& neighbors = *CNeighborList::sharedNeighborList();
    // The reference keeps the player alive while the calls below may take him out of the list.
    const engine::Ref<PlayerData> neighbor = neighbors.getCurrentNeighbor();
    if (window->getTag() == AlertHorn && m_hornButton)
    {
        controller()->notifyInactiveNeighbor(neighbor.get());
        // The horn disappears once it is used, and with the pointer null a second answer would be
        // ignored.
        m_hornButton->removeFromParent();
        m_hornButton = nullptr;
    }
    else if (window->getTag() == AlertAddFriend && neighbor)
    {
        m_friendPanel = CAddCloseFriendLayer::createWithPreferId(neighbor->getUid().c_str());
        if (!m_friendPanel)
            return;
        // Closing the panel leads to onFriendAsked; the destructor undoes this link if the banner
        // goes first.
        m_friendPanel->setCloseFunc({this, &NeighbourRewardBanner::onFriendAsked});
        GameScene::sharedInstance()->showLayer(m_friendPanel.get(), "CAddCloseFriendLayer");
    }
    else if (window->getTag() == AlertRemove && neighbor)
    {
        // He is dismissed before the next visit is chosen. If there is no one left to visit, the
        // way leads home.
        controller()->dismiss(*neighbor);
        if (!controller()->visitNextNeighbor() && m_hud)
            m_hud->backHomeFromNeighborOrFishing();
    }
}

// On stage

void NeighbourRewardBanner::onEnter()
{
    Layer::onEnter();
    getApp()->getTextureManager()->loadTextureSheet("general.plist");
    // The sign is made once and survives later entries. It must exist before the two calls below,
    // which place their buttons by its bounding box.
    if (!m_sign)
        initFarmSign();
    initSignButtons();
    initRemoveAndAddButtons();
    CLuaHelper::executeGlobalFunction("birthday/controller.lua", "birth_showCakeWhenBirthday", "Node", m_sign.get());
    // Touches matter just for unfolding the message, so they are not taken when there is no more
    // to show.
    if (!isStranger() && m_isExpandable)
        startTouches(this, true);
}

void NeighbourRewardBanner::onExit()
{
    stopTouches(this);
    Layer::onExit();
}

bool NeighbourRewardBanner::isOnBackground(engine::Touch* touch) const
{
    // The bounding box is in the banner's space, so the touch is converted to that as well.
    return m_background && m_background->getBoundingBox().contains(convertToNodeSpace(touch->getLocation()));
}

bool NeighbourRewardBanner::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // The unfolded board is a child of the bar, so this touch is converted to the bar's space,
    // unlike the one in isOnBackground. A touch on the board is claimed too, but neither darkens
    // the bar nor folds anything.
    const Node* const board = m_isExpanded && m_background ? m_background->childByTag(TagBoard) : nullptr;
    m_touchesBoard = board && board->getBoundingBox().contains(m_background->convertToNodeSpace(touch->getLocation()));
    if (!m_touchesBoard && !isOnBackground(touch))
        return false;
    if (!m_touchesBoard)
        tint(m_background, 180);
    return true;
}

void NeighbourRewardBanner::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    // The bar lights up again when the finger slides off and darkens when it returns, which shows
    // whether letting go would count.
    tint(m_background, !m_touchesBoard && isOnBackground(touch) ? 180 : 255);
}

void NeighbourRewardBanner::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    tint(m_background, 255);
    // Both the start and the end must lie on the bar; sliding off before letting go leaves the
    // message as it is.
    if (!m_touchesBoard && isOnBackground(touch))
        showAllBoardMessage(!m_isExpanded);
}

void NeighbourRewardBanner::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    tint(m_background, 255);
}

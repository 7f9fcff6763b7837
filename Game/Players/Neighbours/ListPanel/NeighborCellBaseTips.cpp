/*
 * Builds the bubble that opens when an avatar is tapped, and carries out its two actions.
 * showTapTips hands the rows from createTipNodes to a script that shows them: community, landscape
 * points with an action, and last login. The action depends on the player's state: a favourite
 * switch, a note that a request was sent, or a button for adding. Its buttons report to
 * onMenuPressed of the cell, which calls toggleFavorite or addFromTips by tag. These change the
 * player's flags or the stored key, from which the next bubble is built.
 */
#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Players/Neighbours/ListPanel/MergeTwoNodes.h"
#include "Game/Players/Neighbours/ListPanel/NeighborCellBase.h"
#include "Game/Players/Neighbours/Requests/CFavoriteNeighborFarm.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Panel/CAutoRemovePanel.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/Pieces.h"

using engine::Label;
using engine::MenuItemImage;
using engine::Node;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int arrowToAddTag = 20170301;
// Must equal the value for side by side in MergeTwoNodes, which returns null for an unknown
// direction.
constexpr int sideBySide = 1;

CFontManager::fontConfig textFont()
{
    return CFontManager::shareFontManager()->getBodyTextFont(false);
}

Label* makeLine(const std::string& text)
{
    const CFontManager::fontConfig font = textFont();
    Label* const label = Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor(font.color);
    return label;
}

/// A button of the bubble. It keeps the cell that answers it, which may leave the list in the meantime.
Node* makeButton(MenuItemImage* item, int tag, NeighborCellBase* cell)
{
    // The holder gets the size of the button's picture because MergeTwoNodes measures content
    // sizes; a plain new node would not tell it how much room the button takes.
    const Size size = item->getNormalImage()->getContentSize();
    item->setUserObject(cell);
    item->setPosition(size.width / 2, size.height / 2);
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(0, 0);
    menu->setContentSize(size);
    menu->addChild(item, 0, tag);
    Node* const holder = Node::create();
    holder->setContentSize(size);
    holder->addChild(menu);
    return holder;
}

Sprite* makeSeparator(float width)
{
    Sprite* const line = makeSprite("helicopterorder_panel_5.png");
    // Scales the line to the wanted width: a picture 50 wide gets a factor of 4 for a width of
    // 200.
    line->setScaleX(width / line->getContentSize().width);
    return line;
}

std::string describeLastLogin(const PlayerData& player)
{
    constexpr int hour = 3600;
    constexpr int day = 86400;
    static constexpr struct
    {
        // The entries must run from the longest span to the shortest, as the first that fits is
        // taken: 200 days match the 180 of half a year, though they exceed 90, 30 and 7 as well.
        int days;
        const char* textKey;
    } spans[] = {{365, "last_login_time_year"},
                 {180, "last_login_time_half_year"},
                 {90, "last_login_time_threemonth"},
                 {30, "last_login_time_month"},
                 {7, "last_login_time_week"}};
    const auto seconds = static_cast<int64_t>(QMGameStateController::getServerTime() - player.getLastLoginTime());
    const int64_t days = seconds / day;
    for (const auto& span : spans)
        if (days >= span.days)
            return Zentik::localized(span.textKey);
    // Below a week the text has a number, rounded down: 26 hours give 1 day, 5 hours stay 5 hours,
    // and half an hour gives 0 hours.
    const bool isLong = days >= 1;
    return Zentik::getFilledText("last_login_time_neighbor_tap_tips",
                                 {std::to_string(isLong ? days : seconds / hour),
                                  Zentik::localized(isLong ? "cook_activity_days" : "cook_activity_hours")});
}
}

void NeighborCellBase::showTapTips(engine::Touch* touch)
{
    engine::Array* const rows = createTipNodes();
    const engine::Point place = touch->getLocation();
    constexpr double seconds = 30;
    // Null rows mean that a needed part couldn't be made, and no bubble appears.
    if (rows)
        CLuaHelper::executeGlobalFunction("common/ui.lua", "showTapTipsWithNodeArray",
                                          {{rows, "Array"}, place.x, place.y, 3, seconds});
}

engine::Array* NeighborCellBase::createTipNodes()
{
    engine::Array* const rows = engine::Array::create();
    const PlayerData* const player = getNeighborData();
    // Without a player the result is an empty array, not null.
    if (!player)
        return rows;
    Node* const landscape = MergeTwoNodes(makeSprite("icon_landscape.png"),
                                          makeLine(std::to_string(player->getLandScapePoints())), 0, sideBySide);
    Node* const action = createTipAction();
    // The bubble needs both parts of the main row, while the community row below may be missing.
    if (!landscape || !action)
        return nullptr;
    // The gap is half of both widths together: parts of 60 and 100 get 80 between them, so the row
    // is 240 wide. That width also sets the separators and the room for the last line, so this row
    // is built first although it is shown second.
    const float gap = (landscape->getContentSize().width + action->getContentSize().width) / 2;
    Node* const mainRow = MergeTwoNodes(landscape, action, gap, sideBySide);
    const float width = mainRow->getContentSize().width;

    // The sheet has to be loaded before the icon's frame is asked for.
    getApp()->getTextureManager()->loadTextureSheet("menu.plist");
    Sprite* const communityIcon = makeSprite("menu_community.png");
    // MergeTwoNodes counts the scaled size, so an icon 100 wide takes up 30 in the row.
    communityIcon->setScale(0.3f);
    const std::string& family = player->getFamilyName();
    if (Node* const community = MergeTwoNodes(
            communityIcon, makeLine(family.empty() ? Zentik::localized("family_no_community") : family), 0, sideBySide))
    {
        rows->addObject(community);
        rows->addObject(makeSeparator(width));
    }
    rows->addObject(mainRow);
    rows->addObject(makeSeparator(width));

    const std::string text = describeLastLogin(*player);
    const CFontManager::fontConfig font = textFont();
    // Measures the text in a box as wide as the main row. The label then gets a tenth more each
    // way, so 200 by 40 becomes 220 by 44, which keeps a small difference in measuring from
    // wrapping or cutting the text.
    const Size size =
        getApp()->getUIContext()->getActualContentSize(text.c_str(), font.fontFile, font.size, {width, width});
    Label* const lastLogin =
        Label::create(text, font.fontFile, static_cast<float>(font.size), {1.1f * size.width, 1.1f * size.height},
                      engine::HorizontalAlignment::Left, engine::VerticalAlignment::Center);
    lastLogin->setColor(font.color);
    rows->addObject(lastLogin);
    return rows;
}

/// A favourite can be chosen, and whoever is no lasting neighbour yet can be added.
Node* NeighborCellBase::createTipAction()
{
    // The caller must have made sure that there is a player, as createTipNodes does.
    const PlayerData& player = *getNeighborData();
    const auto frame = [](const char* name) { return engine::SpriteFrameCache::instance()->frame(name); };
    const engine::MenuHandler handler = {this, &NeighborCellBase::onMenuPressed};
    // Both tests must pass: the built-in neighbour gets the button for adding until it is added,
    // even if it isn't marked as temporary.
    if (!player.getIsTemporaryNeighbor() && !isNeedAddNpcToNeighbor())
    {
        engine::SpriteFrame* const off = frame("kitchenbutton_like0_0.png");
        MenuItemImage* const favorite = MenuItemImage::create(off, frame("kitchenbutton_like0.png"), off, handler);
        // Shows the stored state; toggleFavorite changes it from there.
        if (player.getIsFavorite())
            favorite->selected();
        return MergeTwoNodes(makeButton(favorite, favoriteButton, this),
                             makeLine(Zentik::localized("label_favourite_neighbor_tap_tips")), 0, sideBySide);
    }
    // A request is already on its way, so there is just a text and nothing to press twice.
    if (player.getIsTemporaryNeighborAdding())
        return makeLine(Zentik::localized("neighbor_community_farm_id_add_sent"));

    engine::SpriteFrame* const green = frame("button_green3.png");
    MenuItemImage* const add = MenuItemImage::create(green, green, green, handler);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    menuItemAddFontAndSelected(Zentik::localized("neighbor_cell_button_add"), font.fontFile, font.size, add, true,
                               false);
    Node* const avatarParent = m_avatarFrame ? m_avatarFrame->getParent() : nullptr;
    // The arrow that initMenu put on the avatar has done its work once the bubble is open. It is
    // replaced by one on the button for adding, at half the width and a fifth of the height: (50,
    // 8) for a button of 100 by 40.
    if (avatarParent && avatarParent->childByTag(arrowToAvatarTag))
    {
        avatarParent->removeChildByTag(arrowToAvatarTag);
        const Size size = add->getNormalImage()->getContentSize();
        GameUtil::showArrowToObject(add, {0.5f * size.width, 0.2f * size.height}, true)->setTag(arrowToAddTag);
    }
    return makeButton(add, addFromTipsButton, this);
}

void NeighborCellBase::toggleFavorite(engine::Object* sender)
{
    auto* const item = dynamic_cast<engine::MenuItem*>(sender);
    PlayerData* const player = getNeighborData();
    if (!item || !player)
        return;
    // The new state is worked out once and used for the button, the request and the player, so the
    // three agree. The player's flag is set without waiting for an answer.
    const bool isFavorite = !player->getIsFavorite();
    if (isFavorite)
        item->selected();
    else
        item->unselected();
    QMGameStateController::instance()->syncWebService(new CFavoriteNeighborFarm(player->getUid().c_str(), isFavorite));
    player->setIsFavorite(isFavorite);
}

void NeighborCellBase::addFromTips(engine::Object* sender)
{
    // Climbs from the pressed button to the nearest panel around it and closes that one. This
    // comes before the check of the player, so the bubble closes in any case. With no such panel
    // above the button nothing is closed.
    for (auto* node = dynamic_cast<Node*>(sender); node; node = node->getParent())
        if (auto* const bubble = dynamic_cast<CAutoRemovePanel*>(node))
        {
            bubble->willClose(0);
            break;
        }
    PlayerData* const player = getNeighborData();
    if (!player)
        return;
    if (!isNeedAddNpcToNeighbor())
    {
        // This flag makes createTipAction show the "sent" text instead of the button when the
        // bubble is opened again.
        player->setIsTemporaryNeighborAdding(true);
        CGameMapHelper::showTopTipMessage(Zentik::localized("text_success_sent_drift_bottle"));
        CLuaHelper::executeGlobalFunction("come_back/controller.lua", "onAddNeighbor");
        return;
    }

    // The game's own friend is added on the spot.
    changeBackground("panel_Whitebackplane7.png");
    // From here on isNeedAddNpcToNeighbor is false, so the tests that use it treat the built-in
    // friend as added.
    ServerStoredData::instance()->setBoolForKey("npc_add_neighbor", true);
    // During the guide the next step is the cell's main button. initMenu sets the same arrow for a
    // cell that is built after the friend was added; this one already exists, so it is done here.
    if (CTaskGuideLayer::isNeighBorCellNeedShowGuide() && m_cellButton)
    {
        const Size size = m_cellButton->getContentSize();
        GameUtil::showArrowToObject(m_cellButton, {size.width / 2, size.height / 2}, true);
    }
}

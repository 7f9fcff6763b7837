/*
 * Builds a page from a layout where the player looks up a farm id and asks its owner to become a
 * neighbour, or copies the own id. A search goes out as a web request; its answer arrives in
 * gotSearchResult, which turns away unsuitable players and otherwise sends a second request,
 * answered in gotAddNeighborResponse. The signals for search and sharing are connected once in
 * init, while the one for adding is connected just for the page's own request. The parts are found
 * by tag under m_content, so init must have set it before the other methods run.
 */
#include "Game/Players/Neighbours/Adding/CommunityNeighborsLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Progress/InviteAwards/PlayerRequests.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Platform/IApplication.h"
#include "Library/Util/Text.h"

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Size;

namespace
{
constexpr int contentTag = 2;

/// Children of the content.
enum Part : int
{
    // These numbers have to match the tags in the layout file, as childByTag is the only way the
    // code finds the parts. The same holds for the buttons below.
    PartSearchTitle = 6,
    PartFieldBackground = 7,
    PartSearchIcon = 8,
    PartFarmIdTitle = 9,
    PartFarmId = 10,
    PartMenu = 11,
    PartField = 14
};

enum Button : int
{
    ButtonSearch = 1,
    ButtonCopy = 3,
    ButtonClear = 5,
    ButtonShare = 12
};

// Takes a localization key, not a finished text. The tip goes into the game scene and not into
// this page, with an order high enough to lie above the rest.
void showTip(const char* key)
{
    constexpr int tipOrder = 99999;
    if (TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized(key)))
        GameScene::sharedInstance()->addChild(tip, tipOrder);
}

Label* addButtonCaption(MenuItemSprite* item, const char* key)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    return menuItemAddFontAndSelected(Zentik::localized(key), font.fontFile, font.size, item, true, false);
}
}

CommunityNeighborsLayer* CommunityNeighborsLayer::create()
{
    return engine::make<CommunityNeighborsLayer>();
}

CommunityNeighborsLayer::CommunityNeighborsLayer()
{
    setKeyBack(false);
}

CommunityNeighborsLayer::~CommunityNeighborsLayer()
{
    unloadTexture("panel_black3");
    unloadTexture("panel_black2");
}

bool CommunityNeighborsLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    setTouchEnabled(true);
    // The sheets are loaded before the layout, so that their images are there when it is built.
    for (const char* const sheet : {"general.plist", "neighbourAddDock.plist", "neighbour.plist",
                                    "helicopterorder.plist", "neighbourCommunity.plist"})
        loadTextureSheet(sheet);
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("neighbor3.ccbi", this, nullptr, true);
    m_content = root ? root->childByTag(contentTag) : nullptr;
    // Everything below works on the content, so the page fails here rather than go on without it.
    if (!m_content)
        return false;
    m_content->setVisible(true);
    const Size size = root->getContentSize();
    setContentSize(size);
    // With its anchor in the middle and its position at half the size, the root covers the page
    // exactly: a root of 400 by 300 is placed at 200, 150.
    root->setIgnoreAnchor(false);
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(size.width / 2, size.height / 2);
    addChild(root);

    // Every item of the menu gets the same handler, which tells them apart by tag. Buttons without
    // a case there only make the click sound.
    if (Node* const menu = m_content->childByTag(PartMenu))
        for (engine::Object* const child : *menu->getChildren())
            if (auto* const item = dynamic_cast<engine::MenuItem*>(child))
                item->setTarget({this, &CommunityNeighborsLayer::onMenuPressed});
    drawSearchCon();
    drawFarmIdCon();
    getApp()->getEventCenter()->sigPlayerSearchResult.connect(this, &CommunityNeighborsLayer::gotSearchResult);
    getApp()->getEventCenter()->sigSharedImage.connect(this, &CommunityNeighborsLayer::onShared);
    return true;
}

// Gives null if the menu or the button is missing from the layout, or if the item is of another
// kind. Callers check for that before they touch the button.
MenuItemSprite* CommunityNeighborsLayer::getButton(int tag) const
{
    const Node* const menu = m_content->childByTag(PartMenu);
    return menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(tag)) : nullptr;
}

void CommunityNeighborsLayer::drawSearchCon()
{
    constexpr int longestFarmId = 7;
    CFontManager& fonts = *CFontManager::shareFontManager();
    addCaption(m_content->childByTag(PartSearchTitle), Zentik::localized("neighbor_community_search_title"),
               fonts.getBodyTextFont(false));
    addButtonCaption(getButton(ButtonSearch), "neighbor_community_search_button_add");
    // The field starts empty, so there is nothing to search for. editBoxTextChanged opens the
    // button.
    if (MenuItemSprite* const search = getButton(ButtonSearch))
        search->setEnabled(false);

    const Node* const background = m_content->childByTag(PartFieldBackground);
    Node* const holder = m_content->childByTag(PartField);
    // Without both parts the page works on with no field; that is why the other methods test
    // m_field first.
    if (!background || !holder)
        return;
    const Size size = background->getContentSize();
    // The holder takes over the size and place of the background, so the field, set in the middle
    // of the holder, lies right over it.
    holder->setContentSize(size);
    holder->setPosition(background->getPosition());
    const CFontManager::fontConfig font = fonts.getFarmIdFont();
    engine::EditBox* const field = engine::EditBox::create(size, makeNineSlice("neighbours_shuru.png"));
    field->setPosition(size.width / 2, size.height / 2);
    field->setAnchorPoint(holder->getAnchorPoint());
    field->setFont(font.fontFile);
    field->setFontSize(static_cast<float>(font.size));
    field->setFontColor(font.color);
    field->setSingleLine(true);
    field->setAllCapitals(true);
    field->setMaxLength(longestFarmId);
    field->setReturnKey(engine::ReturnKey::Done);
    field->setPlaceHolder(Zentik::localized("neighbor_community_search_place_holder"));
    field->setPlaceHolderFont(font.fontFile);
    field->setPlaceHolderFontSize(static_cast<float>(font.size));
    field->setDelegate(this);
    holder->addChild(field);
    // The holder owns the field as its child; the page keeps only a weak reference.
    m_field = field;
}

void CommunityNeighborsLayer::drawFarmIdCon()
{
    CFontManager& fonts = *CFontManager::shareFontManager();
    const CFontManager::fontConfig textFont = fonts.getBodyTextFont(false);
    addCaption(m_content->childByTag(PartFarmIdTitle), Zentik::localized("neighbor_community_farm_id_title"), textFont);

    // "My farm: ABC1234", the pair in the middle of its row.
    if (Node* const row = m_content->childByTag(PartFarmId))
    {
        const auto makeLabel = [](const std::string& text, const CFontManager::fontConfig& font)
        {
            Label* const label = Label::create(text, font.fontFile, static_cast<float>(font.size));
            label->setColor(font.color);
            return label;
        };
        Label* const name = makeLabel(Zentik::localized("neighbor_community_farm_id_self_label"), textFont);
        Label* const farmId = makeLabel(GlobalData::instance()->getPlayerData()->getDisplayId(), fonts.getFarmIdFont());
        const Size size = row->getContentSize();
        // Each label moves aside by half the width of the other, which puts the pair in the
        // middle. In a row of 300 with a name of 120 and an id of 80, the centres are (300 - 80) /
        // 2 = 110 and (300 + 120) / 2 = 210. The name then covers 50 to 170 and the id 170 to 250,
        // with 50 free on both sides.
        name->setPosition((size.width - farmId->getContentSize().width) / 2, size.height / 2);
        farmId->setPosition((size.width + name->getContentSize().width) / 2, size.height / 2);
        row->addChild(name);
        row->addChild(farmId);
    }

    MenuItemSprite* const copy = getButton(ButtonCopy);
    MenuItemSprite* const share = getButton(ButtonShare);
    addButtonCaption(copy, "Copy");
    if (!share)
        return;
    // Where sharing is not allowed, the button is hidden and Copy moves to the middle between the
    // two places.
    if (GameUtil::gIsAllowSocialShare())
    {
        addButtonCaption(share, "Share");
        return;
    }
    share->setVisible(false);
    // The cast cuts the middle to a whole number: places 100 and 301 give 200.5, which becomes
    // 200.
    if (copy)
        copy->setPosition(static_cast<float>(static_cast<int>((share->getPositionX() + copy->getPositionX()) / 2)),
                          copy->getPositionY());
}

// On stage

void CommunityNeighborsLayer::onEnter()
{
    CBaseLayer::onEnter();
    // The background changes half a second after the page has come on stage, not at once.
    schedule({this, &CommunityNeighborsLayer::setBackgroundOpacityDown}, 0.5f);
}

void CommunityNeighborsLayer::onExit()
{
    engine::UserDefaults::instance()->flush();
    CBaseLayer::onExit();
}

void CommunityNeighborsLayer::setBackgroundOpacityDown(float)
{
    // schedule would repeat the call every half second; this makes it a single one for each time
    // the page enters.
    unschedule({this, &CommunityNeighborsLayer::setBackgroundOpacityDown});
    if (Node* const background = m_content->childByTag(PartFieldBackground))
        FX::setRecursiveOpacity(background, 1);
}

void CommunityNeighborsLayer::refreshPos()
{
    // The value stays the same. The call is made for its effect on the device's own text field,
    // which does not move along with the page by itself.
    if (m_field)
        m_field->setPosition(m_field->getPosition());
}

// The field

void CommunityNeighborsLayer::editBoxEditingDidBegin(engine::EditBox*)
{
    // While the player types, the button that empties the field takes the place of the search
    // icon.
    if (MenuItemSprite* const clear = getButton(ButtonClear))
        clear->setVisible(true);
    if (Node* const icon = m_content->childByTag(PartSearchIcon))
        icon->setVisible(false);
}

void CommunityNeighborsLayer::editBoxEditingDidEnd(engine::EditBox* box)
{
    MenuItemSprite* const clear = getButton(ButtonClear);
    // The button stays as long as there is text that it could clear.
    if (clear && box->getText().empty())
        clear->setVisible(false);
}

void CommunityNeighborsLayer::editBoxTextChanged(engine::EditBox*, const std::string&)
{
    setSearchEnabled(true);
}

void CommunityNeighborsLayer::setSearchEnabled(bool enabled)
{
    MenuItemSprite* const search = getButton(ButtonSearch);
    // Called on every change of the text, so it leaves the button alone when it is in the wanted
    // state already.
    if (!search || search->isEnabled() == enabled)
        return;
    search->setEnabled(enabled);
}

void CommunityNeighborsLayer::onMenuPressed(engine::Object* sender)
{
    playClick();
    const auto* const item = dynamic_cast<Node*>(sender);
    // A sender that is no node counts as tag 0, which no button has, and ends in the default case.
    switch (item ? item->getTag() : 0)
    {
    case ButtonSearch:
        return search();
    case ButtonCopy:
        return getApp()->getApplication()->copyTextToClipBoard(
            GlobalData::instance()->getPlayerData()->getDisplayId().c_str());
    case ButtonClear:
        if (m_field)
            m_field->setText("");
        // Comes after the text was emptied, so the search button ends up closed even if emptying
        // the field counts as a change of text.
        return setSearchEnabled(false);
    case ButtonShare:
        return getApp()->getTrackingService()->fire("share_farm_ID_tapped", 1);
    default:
        return;
    }
}

// Finding a player and asking to be neighbours

void CommunityNeighborsLayer::search()
{
    // A page without a field searches for an empty id.
    std::string farmId = m_field ? m_field->getText() : "";
    // Source and target are the same buffer, which works because the length does not change:
    // "abc1234" becomes "ABC1234".
    Zentik::toUpper(farmId.data(), farmId.c_str(), static_cast<int>(farmId.size()));
    CLoadingScreen::showFor(*this);
    QMGameStateController::instance()->syncWebService(new GetPlayerByDisplayId(farmId.c_str()));
}

// Sends the request to add a player only after three checks: somebody was found, is not a
// neighbour yet and is not the player. Each failed check ends with its own tip and leaves the
// typed id in the field, so it can be corrected.
void CommunityNeighborsLayer::gotSearchResult(PlayerData* player)
{
    CLoadingScreen::dismiss();
    if (!player)
        return showTip("neighbor_community_farm_id_add_wrong_id");
    const std::string& uid = player->getUid();
    const PlayerData* const neighbor = CNeighborList::sharedNeighborList()->getNeighborByUid(uid.c_str());
    // A temporary neighbour does not count as a duplicate and may still be asked to become a real
    // one.
    if (neighbor && !neighbor->getIsTemporaryNeighbor())
        return showTip("neighbor_community_farm_id_add_duplicated");
    if (uid == GlobalData::instance()->getPlayerData()->getUid())
        return showTip("neighbor_community_farm_id_add_self");

    engine::Array* const uids = engine::Array::create();
    uids->addObject(engine::String::create(uid));
    auto& answered = getApp()->getEventCenter()->sigAddNeighborRespond;
    // If an earlier request has no answer yet, the page is still connected. Leaving first keeps it
    // at one connection, so one answer does not show its tip twice.
    answered.disconnect(this);
    answered.connect(this, &CommunityNeighborsLayer::gotAddNeighborResponse);
    QMGameStateController::instance()->syncWebService(new AddNeighbor(uids, "farm_id"));
    if (m_field)
        m_field->setText("");
}

void CommunityNeighborsLayer::gotAddNeighborResponse(bool success)
{
    // From here on, answers to requests made elsewhere in the game show no tip from this page.
    getApp()->getEventCenter()->sigAddNeighborRespond.disconnect(this);
    if (success)
        CLuaHelper::executeGlobalFunction("come_back/controller.lua", "onAddNeighbor");
    // Every failure shows the tip about the neighbour limit, as the answer carries no reason.
    showTip(success ? "neighbor_community_farm_id_add_sent" : "neighborlimit_alert_nmax");
}

void CommunityNeighborsLayer::onShared(bool success)
{
    // Done for both outcomes, so the player can share again after a failure.
    if (MenuItemSprite* const share = getButton(ButtonShare))
        share->setEnabled(true);
    showTip(success ? "share_farmid_success" : "fb_share_warning");
}

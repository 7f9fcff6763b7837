/*
 * Builds a panel that lists candidate neighbours two to a row, keeps the ticks by uid and sends
 * one request for all who are ticked. initPanel runs in a fixed order: the data source sets the
 * cell size and row count that the table asks for once it is built. A request copies the ticks
 * into m_asked, and the answer comes back through an event centre signal that is connected only
 * while the panel is on stage. After a success the list is built again from the candidates that
 * are left, or the panel closes.
 */
#include "Game/Players/Neighbours/Adding/CAddCloseFriendLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Players/Neighbours/Adding/AddCloseFriendCell.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/CNeighborListWithSorting.h"
#include "Game/Players/Neighbours/Requests/AddCloseFriendService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/HudTip.h"

#include <string_view>

using engine::MenuItemImage;
using engine::Node;

namespace
{
enum Button : int
{
    ButtonClose = 1,
    ButtonSend = 2
};
constexpr const char* panelName = "CAddCloseFriendLayer";

CNeighborList& neighbors()
{
    return *CNeighborList::sharedNeighborList();
}
}

// Looks at the limit first, so a player with no room left is told so even when there are
// candidates. The limit itself counts as full: with a limit of 5, a fifth close friend already
// blocks the panel.
const char* CAddCloseFriendLayer::getObstacle()
{
    const CNeighborListWithSorting* const friends = neighbors().getListWithSorting(true);
    const int limit = controllers()->getNeighborController()->getCloseFriendLimit();
    if (friends && static_cast<int>(friends->getNeighborsCount()) >= limit)
        return Zentik::localized("tips_button_send_reach_max_close_friendt");
    const engine::Array* const candidates = neighbors().getCloseFriendCandidates();
    return candidates && candidates->count() > 0 ? nullptr
                                                 : Zentik::localized("tips_no_available_neighbors_to_add_close_friend");
}

CAddCloseFriendLayer* CAddCloseFriendLayer::create()
{
    return createWithPreferId(nullptr);
}

// The uid may be null; the constructor turns that into an empty string, which the other methods
// read as "no preferred neighbour".
CAddCloseFriendLayer* CAddCloseFriendLayer::createWithPreferId(const char* uid)
{
    auto* const layer = new CAddCloseFriendLayer(uid);
    return engine::autoreleased(layer, layer->init());
}

CAddCloseFriendLayer::CAddCloseFriendLayer(const char* preferredUid)
    : QMLayer(layoutFile, true, panelName), m_preferredUid(preferredUid ? preferredUid : "")
{
}

CAddCloseFriendLayer::~CAddCloseFriendLayer() = default;

// Building

bool CAddCloseFriendLayer::initPanel()
{
    // Stops at the first step that fails. initNeighborList has to come last, as the table reads
    // its rows from what initDataSource has set.
    return QMLayer::initPanel() && initTitle() && initDataSource() && initNeighborList();
}

bool CAddCloseFriendLayer::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    // Takes only the nodes the layout assigns to this panel; m_nodes then hands them out by the
    // names listed in the header.
    return target == this && m_nodes.assign(name, node);
}

bool CAddCloseFriendLayer::initMenu()
{
    auto* const closing = m_nodes.get<MenuItemImage>("btnClose");
    auto* const sending = m_nodes.get<MenuItemImage>("btnSend");
    // The result stays true without the buttons, so a layout that lacks one of them does not fail
    // the panel; neither button is set up then.
    if (!closing || !sending)
        return true;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    const auto dress = [&](MenuItemImage* item, int tag, const char* caption)
    {
        // onMenuPressed tells the buttons apart by this tag alone.
        item->setTag(tag);
        menuItemAddFontAndSelected(caption, font.fontFile, font.size, item, true, false);
        item->setTarget({this, &CAddCloseFriendLayer::onMenuPressed});
    };
    dress(closing, ButtonClose, " ");
    dress(sending, ButtonSend, Zentik::localized("button_send_request_close_friend"));
    return true;
}

bool CAddCloseFriendLayer::initTitle()
{
    return addCaption(m_nodes.get("titleNode"), Zentik::localized("title_add_close_friend"),
                      CFontManager::shareFontManager()->getTabTitleFont(18));
}

/// The preferred neighbour comes first and is ticked.
bool CAddCloseFriendLayer::initDataSource()
{
    const Node* const view = m_nodes.get("viewNode");
    const Node* const cell = m_nodes.get("cellTemplate");
    if (!view || !cell)
        return false;
    // A row is as wide as the view and a fifth higher than the template, which leaves a gap
    // between rows: a template of 100 gives rows of 120.
    setCellSize({view->getContentSize().width, 1.2f * cell->getContentSize().height});
    m_candidates = neighbors().getCloseFriendCandidates();
    const int count = m_candidates ? m_candidates->count() : 0;
    for (int i = 0; i < count && !m_preferredUid.empty(); ++i)
        if (static_cast<PlayerData*>(m_candidates->objectAtIndex(i))->getUid() == m_preferredUid)
        {
            // The two change places and the others stay where they are: with C preferred, A B C D
            // becomes C B A D.
            m_candidates->exchange(0, i);
            selectNeighbor(m_preferredUid, true);
            break;
        }
    // Two candidates share a row and an odd one gets its own: 5 candidates give 2 + 1 = 3 rows.
    setNumberOfCells(static_cast<unsigned>(count / 2 + count % 2));
    return true;
}

bool CAddCloseFriendLayer::initNeighborList()
{
    Node* const view = m_nodes.get("viewNode");
    if (!view)
        return false;
    m_table = engine::TableView::create(this, view->getContentSize());
    m_table->setTableDelegate(this);
    m_table->setDirection(engine::ScrollDirection::Vertical);
    m_table->setFillOrder(engine::FillOrder::TopDown);
    view->addChild(m_table);
    m_table->reloadData();
    // The template is only hidden, not removed, because tableCellAtIndex hands it to every cell it
    // makes.
    m_nodes.get("cellTemplate")->setVisible(false);
    return true;
}

engine::TableViewCell* CAddCloseFriendLayer::tableCellAtIndex(engine::TableView*, unsigned index)
{
    // Gives null past the end, which leaves the right half of the last row empty. With 5
    // candidates, row 2 asks for places 4 and 5, and 5 has nobody.
    const auto find = [this](unsigned place)
    {
        return m_candidates && place < static_cast<unsigned>(m_candidates->count())
                   ? static_cast<PlayerData*>(m_candidates->objectAtIndex(static_cast<int>(place)))
                   : nullptr;
    };
    return AddCloseFriendCell::create(this, m_nodes.get("cellTemplate"), find(2 * index), find(2 * index + 1),
                                      getCellSize());
}

// Choosing and asking

bool CAddCloseFriendLayer::isNeighborSelected(const std::string& uid) const
{
    // An entry may exist and still be false, since taking a tick away keeps the uid in the map.
    // Both have to be checked.
    const auto found = m_selection.find(uid);
    return found != m_selection.end() && found->second;
}

void CAddCloseFriendLayer::selectNeighbor(const std::string& uid, bool selected)
{
    m_selection[uid] = selected;
}

void CAddCloseFriendLayer::onMenuPressed(engine::Object* sender)
{
    const auto* const item = dynamic_cast<Node*>(sender);
    if (item && item->getTag() == ButtonClose)
        close();
    else if (item && item->getTag() == ButtonSend)
        sendCloseFriendRequest();
}

void CAddCloseFriendLayer::sendCloseFriendRequest()
{
    engine::Array* const uids = engine::Array::create();
    // What an earlier request left here, for example after a failed answer, must not be recorded
    // with this one.
    m_asked.clear();
    for (const auto& [uid, selected] : m_selection)
        if (selected)
        {
            uids->addObject(engine::String::create(uid));
            m_asked[uid] = true;
        }
    // With nobody ticked nothing is sent and no loading screen appears, as no answer would come to
    // take it away.
    if (m_asked.empty())
        return;
    CLoadingScreen::showFor(*this);
    QMGameStateController::instance()->syncWebService(
        new AddCloseFriendService(uids, GlobalData::instance()->getPlayerData()->getUid().c_str()));
    CLuaHelper::executeGlobalFunction("come_back/controller.lua", "onAddBuddy", {uids->count()});
}

void CAddCloseFriendLayer::onAddCloseFriendResponse(bool success)
{
    // Comes before the check for success, because a failed request has to free the screen as well.
    // The ticks stay after a failure, so the player can send them again.
    CLoadingScreen::dismiss();
    if (!success)
        return;
    showFarmTip(Zentik::localized("tips_send_request_success_close_friend"));

    // The ticks may have changed since the request went out.
    neighbors().recordNeighborsRequestCloseFriend(m_asked);
    // Drops the ticks of those who were asked and keeps any that were set while the request was on
    // its way.
    for (const auto& [uid, asked] : m_asked)
        m_selection.erase(uid);
    m_asked.clear();
    // A panel opened for one neighbour has done its work once that neighbour was asked, so it
    // closes even if other candidates remain.
    if (!m_preferredUid.empty() && neighbors().closeFriendRequesHasSend(m_preferredUid))
    {
        if (m_closeFunction)
            m_closeFunction();
        return close();
    }
    // Fetches the candidates anew, which also sets the new row count; the table may be reloaded
    // only after that.
    if (!initDataSource() || getNumberOfCells() == 0)
        return close();
    m_table->reloadData();
}

// On stage

void CAddCloseFriendLayer::onEnter()
{
    QMLayer::onEnter();
    getApp()->getEventCenter()->sigAddCloseFriendRespond.connect(this, &CAddCloseFriendLayer::onAddCloseFriendResponse);
}

void CAddCloseFriendLayer::onExit()
{
    // An answer that arrives after the panel has left the stage no longer reaches it.
    getApp()->getEventCenter()->sigAddCloseFriendRespond.disconnect(this);
    QMLayer::onExit();
}

void CAddCloseFriendLayer::close()
{
    // A second call while the closing animation runs is ignored. The panel leaves the stage in
    // completedAnimationSequenceNamed, or at once if the layout has no animations.
    if (getHasClosed())
        return;
    setHasClosed(true);
    if (getCCBAnimationManager())
        getCCBAnimationManager()->runAnimationsForSequenceNamed("close");
    else
        leave();
}

void CAddCloseFriendLayer::completedAnimationSequenceNamed(const char* name)
{
    // Other sequences of the layout end here too and must not take the panel away.
    if (std::string_view(name) == "close")
        leave();
}

bool CAddCloseFriendLayer::respondToBackBtn()
{
    // The back button skips the closing animation and removes the panel right away.
    leave();
    return true;
}

void CAddCloseFriendLayer::leave()
{
    // The name is given back only if the panel sits directly in the game scene; under another
    // parent it is just removed.
    if (getParent() == GameScene::sharedInstance())
        GameScene::sharedInstance()->unregisterLayer(panelName);
    removeFromParent();
}

/*
 * Shows announcements as a table on the left half and the chosen one's web page over the right
 * half. The table asks this layer for its rows, which are built from the message controller's list
 * and the window's template. A tap, or the layer becoming visible, leads to showAnnoucement, which
 * marks the row and opens the page. The web view isn't a child node, so hiding or leaving the
 * layer has to close it explicitly.
 */
#include "Game/Players/Inbox/AnnoucementLayer.h"

#include "Engine/Input/Touches.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/View.h"
#include "Framework/Device/IWebViewUtility.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Players/Inbox/AnnoucementCell.h"
#include "Game/Players/Inbox/CMessageController.h"
#include "Game/Players/Inbox/MessageLayer.h"
#include "Game/Players/Inbox/MessageWindowParts.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Widget/Pieces.h"
#include "engine-additions/NodeClone.h"

using engine::Node;
using engine::Size;
using namespace inbox;

namespace
{
CMessageController* controller()
{
    return controllers()->getMessageController();
}
}

AnnoucementLayer* AnnoucementLayer::create(MessageLayer* window)
{
    auto* const panel = new AnnoucementLayer;
    return engine::autoreleased(panel, panel->init(window));
}

bool AnnoucementLayer::init(MessageLayer* window)
{
    m_window = window;
    if (!window || !Layer::init())
        return false;
    const Size size = window->getAnnTableViewSize();
    setContentSize(size);
    // Without announcements just a note is added, and m_table and m_page stay null. The other
    // methods test for that.
    if (!controller()->getAnnouceDataCount())
    {
        constexpr int noteTag = 1233;
        addNote(this, window->cloneEmptyNode(), "announcement_empty", noteTag);
        return true;
    }
    // Half the width and the full height, used for both the table and the page area.
    const Size half(size.width / 2, size.height);
    m_table = makeTable(this, this, half);
    addChild(m_table);
    m_page = Node::create();
    m_page->setContentSize(half);
    m_page->setPosition(half.width, 0);
    addChild(m_page);
    if (Node* const background = window->cloneSysMsgPanelBg())
    {
        background->setAnchorPoint({0, 0});
        background->setPosition(0, 0);
        m_page->addChild(background);
    }
    addPagePicture(*m_page);
    // Comes after m_window and m_table are set, because loading calls back into this layer for
    // sizes and cells.
    m_table->reloadData();
    return true;
}

void AnnoucementLayer::onEnter()
{
    Layer::onEnter();
    startTouches(this, false);
}

void AnnoucementLayer::onExit()
{
    // The web page lies over the game and wouldn't vanish with the node.
    willClose();
    stopTouches(this);
    Layer::onExit();
}

bool AnnoucementLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // The layer claims no touch itself; taps on rows arrive through tableCellTouched.
    return false;
}

void AnnoucementLayer::setVisible(bool visible)
{
    Layer::setVisible(visible);
    if (!visible)
        return willClose();
    if (!m_table)
        return;
    // The first row may have been scrolled away.
    m_table->setContentOffset({0, m_table->getMinContainerOffset().y});
    // Each time the layer is shown the choice returns to the first row. If the table has no such
    // cell, the null is ignored by showAnnoucement.
    showAnnoucement(dynamic_cast<AnnoucementCell*>(m_table->cellAtIndex(0)));
    QMGameStateController::instance()->addBIEvent("open_announcement_history", nullptr);
}

void AnnoucementLayer::willClose()
{
    if (Zentik::IWebViewUtility* const webView = getApp()->getWebViewUtility())
        webView->close();
}

void AnnoucementLayer::reloadAnnoucement()
{
    if (m_table)
        m_table->reloadData();
}

/// The page lies over the game, and is placed in the surface's pixels from the top.
void AnnoucementLayer::showAnnoucement(AnnoucementCell* cell)
{
    if (!cell || !m_page)
        return;
    // Remembered by index, because tableCellAtIndex builds new cells that must get the right
    // colour. Rows that have no cell at the moment are skipped by the loop.
    m_chosen = cell->getIndex();
    for (int i = 0; i < controller()->getAnnouceDataCount(); ++i)
        if (auto* const other = dynamic_cast<AnnoucementCell*>(m_table->cellAtIndex(static_cast<unsigned>(i))))
            other->setSelected(other == cell);
    Zentik::IWebViewUtility* const webView = getApp()->getWebViewUtility();
    if (!webView)
        return;
    // Converts from window units, counted from the bottom, to surface units, counted from the top.
    // With a 960 by 640 window and a 480 by 320 surface both scales are 0.5. A page of 400 by 440
    // at (480, 100) then opens at x 240 and y (640 - 100 - 440) * 0.5 = 50, with size 200 by 220.
    const engine::Director* const director = engine::Director::instance();
    const Size surface = director->getView()->getFrameSize() * (1 / director->getContentScaleFactor());
    const Size window = director->getWindowSize();
    const float scaleX = surface.width / window.width;
    const float scaleY = surface.height / window.height;
    const engine::Point corner = m_page->convertToWorldSpace({});
    const Size& size = m_page->getContentSize();
    webView->close();
    webView->openURL(cell->getUrl().c_str(),
                     {corner.x * scaleX, (window.height - corner.y - size.height) * scaleY, size.width * scaleX,
                      size.height * scaleY},
                     false);
}

// The list

Size AnnoucementLayer::cellSizeForTable(engine::TableView*)
{
    // Rows are as large as the template; the scaled 110 by 50 serves when there is none.
    const Node* const row = m_window ? m_window->getAnnCellTempNode() : nullptr;
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    return row ? row->getContentSize() : Size(graphics.adjustedScale(110), graphics.adjustedScale(50));
}

engine::TableViewCell* AnnoucementLayer::tableCellAtIndex(engine::TableView*, unsigned index)
{
    // The template is cloned for each cell, since a node can have just one parent and the window
    // keeps the original.
    Node* const row = NodeClone::cloneNodes(m_window ? m_window->getAnnCellTempNode() : nullptr);
    if (!row)
        return nullptr;
    row->setVisible(true);
    row->setPosition(0, 0);
    AnnoucementCell* const cell =
        AnnoucementCell::create(row, controller()->getAnnouceDataAtIdx(static_cast<int>(index)));
    // A chosen row that is built again gets its mark back here.
    if (cell)
        cell->setSelected(index == m_chosen);
    return cell;
}

unsigned AnnoucementLayer::numberOfCellsInTableView(engine::TableView*)
{
    return static_cast<unsigned>(controller()->getAnnouceDataCount());
}

void AnnoucementLayer::tableCellTouched(engine::TableView*, engine::TableViewCell* cell)
{
    showAnnoucement(dynamic_cast<AnnoucementCell*>(cell));
}

/*
 * Builds the paged view of a bundle's rewards inside the panel and keeps the page buttons in step
 * with it. initPageView has the controller fill m_rewards, sizes the scroll view and then fills it
 * through initNewPageCell, with a cell for each reward, or initPageCell, with a cell for each
 * page, as m_useNewLayer says. Later lookups find the cells by tag in the view's container, so the
 * tags given there and the arithmetic in getCurrentCells and getPosForItemIcon have to change
 * together.
 */
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageController.h"
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageLayer.h"
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageRewardViewCell.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Scroll/CPageScrollView.h"

#include <algorithm>

using engine::Node;
using engine::Point;
using engine::Size;

namespace
{
constexpr int cellsPerPage = 8;
constexpr int rewardsPerOldPage = 3;
constexpr int mostInOneRow = 4;
}

bool CLuckyPackageLayer::initPageView()
{
    Node* const background = m_nodes.get("background");
    if (!background)
        return false;
    controllers()->getLuckyPackageController()->getLuckyPackageReward(m_rewards);
    // An empty bundle still counts as success. m_pageView stays null then, which is why
    // getCurrentCells and updatePageBtn test it.
    if (m_rewards.empty())
    {
        for (const char* const name : {"previous", "next"})
            if (Node* const button = m_nodes.get(name))
                button->setVisible(false);
        return true;
    }

    const int perPage = m_useNewLayer ? cellsPerPage : rewardsPerOldPage;
    // Rounds up: 8 rewards at 8 a page give 7 / 8 + 1 = 1 page, and 9 give 8 / 8 + 1 = 2.
    const int pages = (static_cast<int>(m_rewards.size()) - 1) / perPage + 1;
    const Size size = background->getContentSize();
    const Point& place = background->getPosition();
    CPageScrollView* const view = CPageScrollView::create(size, Node::create());
    // The panel hears of a tap beside the cells, too.
    view->setDelegate(this);
    view->setDirection(engine::ScrollDirection::Horizontal);
    view->setAnchorPoint({0, 0});
    view->setPageWidth(size.width);
    if (m_useNewLayer)
        background->addChild(view);
    else
    {
        // Here the view is a sibling of the background, not its child, so the background's lower
        // left corner is worked out in their parent: 400 wide at x = 300 with anchor 0.5 starts at
        // 100.
        const Point& anchor = background->getAnchorPoint();
        view->setPosition(place.x - size.width * anchor.x, place.y - size.height * anchor.y);
        background->getParent()->addChild(view);
    }
    m_pageView = view;
    view->setPageNum(pages);
    view->setContentSize({size.width * static_cast<float>(pages), size.height});
    view->setIndicatorSpace(size.width / 10);
    view->showIndicator(true);
    if (!m_useNewLayer)
        view->displayIndicators(background->getParent(), {place.x - 0.5f * size.width, place.y - 0.3f * size.height});
    view->setCurrPage(0, false);

    if (!m_useNewLayer)
    {
        initPageCell();
        return true;
    }
    initNewPageCell();
    if (Node* const title = m_nodes.get("title"); title && m_rewards.size() <= mostInOneRow)
        title->setPosition(title->getPosition() - Point(0, 0.25f * size.height));
    return true;
}

/// One row for up to four rewards, else two rows on each page.
void CLuckyPackageLayer::initNewPageCell()
{
    Node* const model = m_nodes.get("m_cellTemp");
    if (!model)
        return;
    const Size view = m_pageView->getViewSize();
    const Size cellSize = model->getContentSize();
    // The step from one cell's left edge to the next, not the space between two cells. Four
    // columns need three steps, hence the 3.
    const float gap = (view.width - cellSize.width - getApp()->getGraphicsContext()->adjustedX(12)) / 3;
    const int count = static_cast<int>(m_rewards.size());
    const bool isOneRow = count <= mostInOneRow;
    for (int i = 0; i < count; ++i)
    {
        const int page = i / cellsPerPage;
        const int onPage = i % cellsPerPage;
        const int pageCount = std::min(cellsPerPage, count - page * cellsPerPage);
        // Counted for each page, so a last page with 5 rewards gets (5 + 1) / 2 = 3 columns, with
        // three cells above and two below.
        const int columns = isOneRow ? pageCount : (pageCount + 1) / 2;
        auto* const cell = CLuckyPackageRewardViewCell::create(model, {m_rewards[static_cast<size_t>(i)]}, !m_isLight);
        if (!cell)
            continue;
        // The integer division picks the row: with 4 columns, cells 0 to 3 get 1 - 0 and sit at
        // half the height, while cells 4 to 7 get 1 - 1 and sit at the bottom.
        const float y = isOneRow ? view.height / 8 : static_cast<float>(1 - onPage / columns) * view.height / 2;
        // Steps to the left of the page's middle: 1.5, 0.5, -0.5 and -1.5 for 4 columns, which
        // centres a full row.
        const auto fromMiddle = static_cast<float>(columns - 1) / 2 - static_cast<float>(onPage % columns);
        cell->setPosition(view.width * (static_cast<float>(page) + 0.5f) - fromMiddle * gap - cellSize.width / 2, y);
        // The tag is the reward's index in the whole bundle. A cell that couldn't be made leaves
        // its tag unused, so the later ones still match m_rewards.
        m_pageView->getContainer()->addChild(cell, 0, i);
        cell->beginBlink(onPage, columns);
    }
    m_pageView->setFlipPageBtn(m_nodes.get<engine::MenuItem>("previous"), m_nodes.get<engine::MenuItem>("next"));
    model->setVisible(false);
}

// Seven rewards make cells of 3, 3 and 1, tagged with their pages 0, 1 and 2.
void CLuckyPackageLayer::initPageCell()
{
    const Size& size = m_nodes.get("background")->getContentSize();
    for (size_t first = 0; first < m_rewards.size(); first += rewardsPerOldPage)
    {
        const size_t end = std::min(m_rewards.size(), first + rewardsPerOldPage);
        const std::vector<rewardItem> rewards(m_rewards.begin() + static_cast<std::ptrdiff_t>(first),
                                              m_rewards.begin() + static_cast<std::ptrdiff_t>(end));
        const int page = static_cast<int>(first) / rewardsPerOldPage;
        if (auto* const cell = CLuckyPackageRewardViewCell::create(size, rewards, !m_isLight))
        {
            cell->setPosition(size.width * static_cast<float>(page), 0);
            m_pageView->getContainer()->addChild(cell, 0, page);
        }
    }
}

// Appends to the list without clearing it. Page 1 covers tags 8 to 15 in the new layout and just
// tag 1 in the older one; tags without a cell, as on a last page that isn't full, are skipped.
void CLuckyPackageLayer::getCurrentCells(int page, std::vector<CLuckyPackageRewardViewCell*>& cells)
{
    if (!m_pageView || !m_pageView->getContainer())
        return;
    const int perPage = m_useNewLayer ? cellsPerPage : 1;
    for (int tag = page * perPage; tag < (page + 1) * perPage; ++tag)
        if (auto* const cell = dynamic_cast<CLuckyPackageRewardViewCell*>(m_pageView->getContainer()->childByTag(tag)))
            cells.push_back(cell);
}

/// In the world.
Point CLuckyPackageLayer::getPosForItemIcon()
{
    // m_claimIndex already points past the reward in flight, so the caller has to advance it
    // before asking. If that reward's cell isn't on the current page, or in the older layout, the
    // flight starts from the middle of the window.
    const int index = m_claimIndex - 1;
    const Node* const model = m_nodes.get("m_cellTemp");
    if (m_useNewLayer && model && m_pageView && index / cellsPerPage == m_pageView->getCurrPage())
        if (const Node* const cell = m_pageView->getContainer()->childByTag(index))
        {
            const Size& size = model->getContentSize();
            return cell->convertToWorldSpace({size.width / 2, size.height / 2});
        }
    const Size window = engine::Director::instance()->getWindowSize();
    return {window.width / 2, window.height / 2};
}

void CLuckyPackageLayer::updatePageBtn()
{
    // Without a page view both numbers are 0, which hides both buttons.
    const int page = m_pageView ? m_pageView->getCurrPage() : 0;
    const int last = m_pageView ? m_pageView->getPageNum() - 1 : 0;
    if (Node* const previous = m_nodes.get("previous"))
        previous->setVisible(page > 0);
    if (Node* const next = m_nodes.get("next"))
        next->setVisible(page < last);
}

void CLuckyPackageLayer::onPreviousBtn(engine::Object*)
{
    if (m_pageView)
        m_pageView->prePage();
    updatePageBtn();
}

void CLuckyPackageLayer::onNextBtn(engine::Object*)
{
    if (m_pageView)
        m_pageView->nextPage();
    updatePageBtn();
}

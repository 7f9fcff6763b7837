/*
 * Lays out the items of a delegate in a scrolling grid, filled row by row from the top. Each entry
 * on stage runs update(), which asks the delegate for sizes, count and items, and then scrolls to
 * the remembered selection. An item's place in m_items and its tag are the same number, and
 * removeAtIndex keeps them so. Heights are measured upward, so the first row has the highest
 * position and the most negative scroll offset.
 */
#include "Game/Goods/GiftBox/CListView.h"

#include "Engine/Platform/Log.h"

#include <algorithm>
#include <cmath>

using engine::Node;
using engine::Point;
using engine::Size;

CListView* CListView::node(const engine::Rect& frame)
{
    auto* const view = new CListView(frame);
    if (!engine::autoreleased(view, view->initWithViewSize(frame.size)))
        return nullptr;
    view->setDirection(engine::ScrollDirection::Vertical);
    view->setPosition(frame.origin);
    view->setDelegate(view);
    return view;
}

void CListView::onEnter()
{
    // Must come before selectItem, because it makes the items that the index is checked against
    // and scrolls back to the first row.
    update();
    if (isThere(m_selectedIndex))
        selectItem(m_selectedIndex);
    ScrollView::onEnter();
}

void CListView::update()
{
    if (!m_listViewDelegate)
        return;
    const Size view = m_frame.size;
    const int count = std::max(0, m_listViewDelegate->getItemCount());
    const int height = m_listViewDelegate->getItemHeight();
    // At least one column, even if an item is wider than the view. A width of 324 with items of
    // 108 gives 3.
    m_columns = std::max(1, static_cast<int>(view.width) / std::max(1, m_listViewDelegate->getItemWidth()));
    // Rounds up, so 7 items in 3 columns take (7 + 2) / 3 = 3 rows.
    const int rows = (count + m_columns - 1) / m_columns;
    // Never lower than the view, so that a few items start at its top edge and not at the bottom.
    const float contentHeight = std::max(view.height, static_cast<float>(rows * height));

    setViewSize(view);
    setContentSize({view.width, contentHeight});
    scrollToFirst();
    setupIndicators(false, {255, 251, 229, 255});

    removeAllChildren();
    m_items.clear();
    const float pitch = view.width / static_cast<float>(m_columns);
    const float slotWidth = std::trunc(pitch);
    for (int i = 0; i < count; ++i)
    {
        Node* const item = m_listViewDelegate->getItemAtIndex(i);
        // Stopping at the first null, instead of skipping it, keeps tags and places in m_items
        // equal.
        if (!item)
            break;
        item->setContentSize({slotWidth, static_cast<float>(height)});
        // Each item is centred in its column. The whole division i / m_columns comes first and
        // gives the row: item 7 of 3 columns lies 2 heights below the top.
        item->setPosition((static_cast<float>(i % m_columns) + 0.5f) * pitch - slotWidth / 2,
                          contentHeight - static_cast<float>(i / m_columns * height));
        addChild(item, 0, i);
        m_items.emplace_back(item);
    }
}

void CListView::scrollToFirst()
{
    // The offset places the bottom of the content: a view of 184 over content of 282 needs -98 to
    // show the top.
    setContentOffset({0, m_frame.size.height - getContentSize().height});
}

void CListView::selectItem(int index)
{
    // Remembered even if there is no such item yet, for onEnter() to try again.
    m_selectedIndex = index;
    if (!isThere(index) || !m_listViewDelegate)
        return;
    const int above = m_listViewDelegate->getItemHeight() * (index / m_columns);
    const float first = m_frame.size.height - getContentSize().height;
    // Capped at 0 so that the last rows don't scroll past the bottom. With a first offset of -98
    // and rows of 94, row 1 gives -4, and row 2 would give 90 but stops at 0.
    setContentOffset({0, std::min(0.0f, first + static_cast<float>(above))});
}

Node* CListView::getItem(int index)
{
    if (isThere(index))
        return m_items[static_cast<size_t>(index)];
    engine::reportAssertion("CListView", __func__, __LINE__);
    return nullptr;
}

void CListView::removeAtIndex(int index)
{
    if (!isThere(index))
        return engine::reportAssertion("CListView", __func__, __LINE__);
    const auto removed = m_items.begin() + index;
    Point place = (*removed)->getPosition();
    // Each later item takes the position of the one before it and a tag one lower, which closes
    // the gap. The content height stays as it was.
    for (auto later = removed + 1; later != m_items.end(); ++later)
    {
        const Point next = (*later)->getPosition();
        (*later)->setPosition(place);
        (*later)->setTag((*later)->getTag() - 1);
        place = next;
    }
    removeChild(*removed);
    m_items.erase(removed);
}

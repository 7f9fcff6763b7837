// Which items of a list have renderers, and where those stand.

#include "Engine/Base/NotificationCenter.h"
#include "Framework/UI/MList/MItemRenderer.h"
#include "Framework/UI/MList/MItemRendererFactory.h"
#include "Framework/UI/MList/MList.h"
#include "Framework/UI/MList/MScrollView.h"
#include "Framework/UI/MList/MTouchContainer.h"

using namespace engine;

namespace
{
/// How many whole steps fit.
int wholes(float length, float step)
{
    // The cast cuts towards zero: with steps of 100, a length of 250 gives 2, one of -50 gives 0
    // and one of -150 gives -1.
    return step > 0 ? static_cast<int>(length / step) : 0;
}
}

/// Binding, recycling and scroll call-backs may change the list again. That update then takes the place of this one.
void MList::scrollViewDidScroll(ScrollView*)
{
    if (!m_data || !m_scrollView)
        return;
    // A call-back may let go of the list; this reference keeps it alive until the method returns.
    const Ref<MList> self = this;
    const Range window = windowAt(getContentOffset());
    // Recycling comes first, so that the factory has the old renderers back before fill asks for
    // new ones.
    if (!recycleOutside(window) || !fill(window))
        return;
    m_mustRebind = false;

    // As far as the view lets it go.
    if (m_direction && m_isForDownloadNewList && getContentOffset().y >= m_scrollView->getBounceMaxOffset().y)
        NotificationCenter::instance()->post("downloadNewList");
    m_didScroll(this);
    m_didScrollScript.call();
}

// Both ends belong to the window. An empty list gives 0 to -1, so that fill does nothing and
// recycleOutside takes everything out.
MList::Range MList::windowAt(const Point& offset) const
{
    Range window;
    if (m_direction)
        window = verticalWindow(offset.y - m_scrollView->getMinContainerOffset().y - m_headGap);
    else
        window = horizontalWindow(std::max(0.0f, -offset.x));

    auto& [first, last] = window;
    const int count = itemCount();
    if (last >= count)
    {
        // Near the end the window is drawn back to hold a page: with 10 items, a page of 4 and a
        // window from 7, last becomes 9 and first 10 - 2 - 4 = 4.
        last = count - 1;
        if (last - first < pageSize())
            first = count - 2 - pageSize();
    }
    first = std::max(first, 0);
    return window;
}

/// The distance is from the first line to the upper edge of the view.
MList::Range MList::verticalWindow(float scrolled) const
{
    const int end = itemCount() - 1;
    // With 2 columns, a row step of 100 and a page of 6, a distance of 250 gives first = 2 * 2 = 4
    // and last = 4 + 2 + 6 - 1 = 11. The row beyond the page is needed when the top one is cut.
    int first = m_cols * wholes(std::max(0.0f, scrolled), rowStep());
    int last = first + m_cols + pageSize() - 1;
    if (getContentOffset().y > m_headGap)
    {
        last = end;
        if (last - first < pageSize())
            first = end - 1 - pageSize();
    }
    // A margin of one item before and two after; windowAt cuts what lies beyond the list.
    return {std::max(first - 1, 0), last + 2};
}

/// The distance is from the first column to the left edge of the view.
MList::Range MList::horizontalWindow(float scrolled) const
{
    // The head gap lies behind the last column, yet the window begins as much earlier.
    const float start = scrolled - m_headGap;
    // With 2 rows, 3 columns, a step of 100 and no head gap, a distance of 250 gives 2 * 2 = 4 to
    // 2 * (2 + 3 + 1) - 1 = 11.
    if (m_growDirection == kGrowVertical)
        return {m_rows * wholes(start, colStep()), m_rows * (wholes(scrolled, colStep()) + m_cols + 1) - 1};

    const float page = getViewSize().width;
    const int pages = (itemCount() + pageSize() - 1) / pageSize();
    // The page at the right edge, counted from 0. With pages 300 wide, a distance of 310 reaches
    // page 2 (609 / 300), but exactly 300 only page 1 (599 / 300).
    const int lastPage = std::min(wholes(scrolled + page - 1, page), pages - 1);
    return {std::max(wholes(start, page), 0) * pageSize(), (lastPage + 1) * pageSize()};
}

std::vector<MList::Entry>::iterator MList::find(int index)
{
    // The binary search needs m_window in rising order of index, which show keeps up.
    const auto entry = std::lower_bound(m_window.begin(), m_window.end(), index,
                                        [](const Entry& entry, int index) { return entry.index < index; });
    return entry == m_window.end() || entry->index != index ? m_window.end() : entry;
}

/// False when another update came between.
bool MList::recycleOutside(const Range& window)
{
    // The new number makes an update that is still running further up the stack stop at its next
    // check.
    const unsigned update = ++m_updates;
    const auto isOutside = [&window](const Entry& entry)
    { return entry.index < window.first || entry.index > window.second; };
    while (m_updates == update)
    {
        // Searched afresh each time, because the erasing, and whatever recycle sets off, can move
        // the entries.
        const auto found = std::find_if(m_window.begin(), m_window.end(), isOutside);
        if (found == m_window.end())
            return true;
        const Entry entry = *found;
        m_window.erase(found);
        recycle(entry);
    }
    return false;
}

bool MList::fill(const Range& window)
{
    // Not a new number: recycling and filling count as one update.
    const unsigned update = m_updates;
    for (int index = window.first; index <= window.second; ++index)
    {
        // An item that is there already is still placed anew. The reference holds its renderer
        // while the binding may empty the window.
        const auto known = find(index);
        if (known != m_window.end())
            updateItem(Ref<MItemRenderer>(known->renderer), index, m_mustRebind);
        else
            addItemToWindow(index);
        if (m_updates != update)
            return false;
    }
    return true;
}

MItemRenderer* MList::createItem(int index)
{
    Object* const data = itemAt(index);
    if (!data || !m_factory)
        return nullptr;
    // An object of another kind becomes null, which updateItem passes over. Binding is forced, as
    // a reused renderer may still hold this very data.
    auto* const renderer = dynamic_cast<MItemRenderer*>(m_factory->popObject(data));
    updateItem(renderer, index, true);
    return renderer;
}

/// Nothing is added when making the renderer has changed the window: the item may be there by then.
void MList::addItemToWindow(int index)
{
    const unsigned update = m_updates;
    const Entry entry{index, createItem(index)};
    if (m_updates == update)
        show(entry);
    else if (entry.renderer)
        giveBack(entry.renderer);
}

void MList::show(const Entry& entry)
{
    const auto isBefore = [](const Entry& one, const Entry& other) { return one.index < other.index; };
    // Entered even without a renderer, so that fill finds the item and doesn't ask the factory
    // again at each scroll.
    m_window.insert(std::lower_bound(m_window.begin(), m_window.end(), entry, isBefore), entry);
    if (!entry.renderer)
        return;
    m_elements->addObject(entry.renderer);
    m_container->addTouchChild(entry.renderer);
    m_container->addChild(entry.renderer, entry.index);
}

/// The renderer has left the window already.
void MList::recycle(const Entry& entry)
{
    if (!entry.renderer)
        return;
    m_elements->removeObject(entry.renderer);
    m_container->removeTouchChild(entry.renderer);
    entry.renderer->removeFromParent();
    giveBack(entry.renderer);
}

void MList::giveBack(MItemRenderer* renderer)
{
    if (m_factory)
        m_factory->recoverObject(renderer, renderer->getData());
}

void MList::recoverAllObject()
{
    // Stops a running update. The window and lists are emptied before the first renderer goes
    // back, so the loop walks a copy.
    ++m_updates;
    const Ref<Array> renderers = Array::create(m_elements);
    m_window.clear();
    m_elements->removeAll();
    m_container->removeTouchAll();
    for (Object* const object : *renderers)
    {
        auto* const renderer = static_cast<MItemRenderer*>(object);
        renderer->removeFromParent(false);
        giveBack(renderer);
    }
}

void MList::updateItem(Object* object)
{
    // Without data the search is for -1, which no entry has, since windows begin at 0 or later.
    const auto entry = find(m_data ? m_data->indexOf(object) : -1);
    if (entry == m_window.end() || !entry->renderer)
        return;
    const Entry old = *entry;
    m_window.erase(entry);
    const unsigned update = m_updates;
    recycle(old);
    // Skipped if recycling led to another update, which has then settled the window itself.
    if (m_updates == update)
        addItemToWindow(old.index);
}

void MList::updateItem(MItemRenderer* renderer, int index, bool force)
{
    if (!renderer || index < 0)
        return;
    renderer->setAnchorPoint({0.5f, 0.5f});
    renderer->setTag(index);
    Object* const data = itemAt(index);
    if (force || renderer->getData() != data)
    {
        // The data goes in last, when the list, scroll view and dispatcher are in place.
        renderer->setMList(this);
        renderer->setScrollViewer(m_scrollView);
        renderer->setDispatcher(m_dispatcher);
        renderer->setData(data);
    }
    const Point place = renderer->getPosition();
    // Set even when the data stays the same, as places depend on the content's size and the number
    // of items.
    renderer->setPosition(m_direction ? placeInColumn(index, place) : placeInRow(index, place));
}

/// Of a vertical list. An alignment of the other kind leaves the place alone.
Point MList::placeInColumn(int index, Point place) const
{
    if (m_alignType < KVerticalTop)
        return place;
    const Size content = m_container->getContentSize();
    const int count = itemCount();
    const int row = index / m_cols;
    const auto rowsHeight = [this](int rows) { return rowStep() * static_cast<float>(rows); };

    place.x = m_itemSize.width / 2 + colStep() * static_cast<float>(index % m_cols);
    // Rows count down from the top, and the place is the item's centre. With a content height of
    // 500, a row step of 90, items 80 high and no head gap, row 1 stands at 500 - 90 - 40 = 370.
    place.y = content.height - rowsHeight(row) - m_itemSize.height / 2 - m_headGap;
    if (m_alignType == KVerticalBottom && count <= m_rows)
        place.y -= content.height - rowsHeight(count);
    if (m_alignType != KVerticalCenter)
        return place;

    if (m_growDirection == kGrowHorizontal)
    {
        // Rows are rounded up: 7 items in 3 columns make 3, and row 7 / 3 = 2 is centred by its
        // single item. With 6 items no row has the number 2, so nothing moves sideways.
        place.y -= (content.height - rowsHeight((count + m_cols - 1) / m_cols)) / 2;
        // The last row, when it isn't full.
        if (row == count / m_cols)
            place.x += (content.width - colStep() * static_cast<float>(count % m_cols)) / 2;
    }
    else if (count <= m_rows)
        place.y -= (content.height - rowsHeight(count)) / 2;
    return place;
}

/// Of a horizontal list, likewise.
Point MList::placeInRow(int index, Point place) const
{
    if (m_alignType < KHorizontalLeft || m_alignType > KHorizontalRight)
        return place;
    const Size content = m_container->getContentSize();
    const int count = itemCount();
    const bool isPaged = m_growDirection == kGrowHorizontal;
    // A paged list fills row by row within a page: with 3 columns and 2 rows, index 7 gets column
    // 1 and row 0. Otherwise columns fill first, and index 5 gets column 2 and row 1.
    const int col = isPaged ? index % m_cols : index / m_rows;
    const int row = isPaged ? index / m_cols % m_rows : index % m_rows;
    const float room = content.width - colStep() * static_cast<float>(count);

    place.x = m_itemSize.width / 2 + colStep() * static_cast<float>(col);
    place.y = content.height - rowStep() * static_cast<float>(row) - m_itemSize.height / 2;
    if (m_alignType == KHorizontalLeft && isPaged)
        place.x += static_cast<float>(index / pageSize()) * getViewSize().width;
    else if (m_alignType == KHorizontalCenter && count <= m_cols)
        place.x += room / 2;
    else if (m_alignType == KHorizontalRight && count <= m_cols)
        place.x += room;
    return place;
}

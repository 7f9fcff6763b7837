#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Scroll/ScrollView.h"

#include <vector>

namespace engine
{
class Node;
}

/// Makes the items of a list view.
class IListViewDelegate
{
public:
    virtual ~IListViewDelegate() = default;

    virtual int getItemWidth() const = 0;
    virtual int getItemHeight() const = 0;
    virtual int getItemCount() const = 0;
    /// A new one. It draws downward from its position.
    virtual engine::Node* getItemAtIndex(int index) = 0;
};

/// A grid of items that scrolls up and down.
class CListView : public engine::ScrollView, public engine::ScrollViewDelegate
{
public:
    explicit CListView(const engine::Rect& frame) : m_frame(frame) {}
    static CListView* node(const engine::Rect& frame);

    virtual IListViewDelegate* getListViewDelegate() const { return m_listViewDelegate; }
    virtual void setListViewDelegate(IListViewDelegate* delegate) { m_listViewDelegate = delegate; }
    /// Does nothing: the delegate makes the items.
    virtual void addItem(int, float) {}
    void onEnter() override;

    using engine::ScrollView::update;
    /// Makes all items anew.
    void update();
    /// Scrolls to its row. One that isn't there yet waits until the view comes on stage.
    void selectItem(int index);
    engine::Node* getItem(int index);
    void removeAtIndex(int index);
    void scrollToFirst();

private:
    bool isThere(int index) const { return index >= 0 && index < static_cast<int>(m_items.size()); }

    engine::Rect m_frame;
    IListViewDelegate* m_listViewDelegate = nullptr; ///< not owned
    std::vector<engine::Ref<engine::Node>> m_items;
    int m_columns = 1;
    int m_selectedIndex = -1;
};

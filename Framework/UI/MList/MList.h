#pragma once

#include "Engine/Base/Array.h"
#include "Engine/Base/Callback.h"
#include "Engine/Script/ScriptHandler.h"
#include "Engine/Scroll/ScrollView.h"

#include <utility>
#include <vector>

namespace engine
{
class NotificationCenter;
}
class MItemRenderer;
class MItemRendererFactory;
class MScrollView;
class MTouchContainer;

/// A list or grid of equal items that keeps nodes only for those near the visible part. Its view goes on stage, not the
/// list itself. MListWindow.cpp has the heart of it: which items these are, and where each stands.
///
/// On its own dispatcher it posts "ScollViewBegin" and "ScollViewEnd" for touches and "ScollingEnd" when it rests.
class MList : public engine::Object, public engine::ScrollViewDelegate
{
public:
    /// How horizontal lists are filled.
    enum GrowDirection : int
    {
        kGrowHorizontal = 0, ///< page by page, each row by row
        kGrowVertical = 1    ///< column by column
    };

    /// Where a short list places its items.
    enum tAlignType : int
    {
        KUndefined = 0,
        KHorizontalLeft = 1,
        KHorizontalCenter = 2,
        KHorizontalRight = 3,
        KVerticalTop = 4,
        KVerticalCenter = 5,
        KVerticalBottom = 6
    };

    /// Rows and columns are those in sight. Direction 0 scrolls sideways, 1 up and down. A positive extra view size
    /// tells how much of one more column or row is hidden.
    static MList* createList(int rows, int cols, const engine::Size& itemSize, float rowGap, float colGap,
                             MItemRendererFactory* factory, int direction = 1, const engine::Size& extraViewSize = {},
                             const engine::Size& extraContentSize = {});

    MList();
    ~MList() override;
    virtual bool initList(int rows, int cols, const engine::Size& itemSize, float rowGap, float colGap,
                          MItemRendererFactory* factory, int direction, const engine::Size& extraViewSize,
                          const engine::Size& extraContentSize);

    // Data

    void setData(engine::Array* data);
    engine::Array* getData() const { return m_data.get(); }
    void addItem(engine::Object* object);
    void addItem(engine::Object* object, int index);
    void removeItem(engine::Object* object);
    void removeItem(int index);
    /// Binds all renderers again.
    void updateData();
    /// Makes the renderer of one object anew.
    void updateItem(engine::Object* object);
    /// The renderers in use.
    engine::Array* getElements() const { return m_elements.get(); }
    void setItemRendererFactory(MItemRendererFactory* factory);

    // Geometry

    /// Room before the first line and after the last one.
    void setGap(float head, float tail);
    float getRowGap() const { return m_rowGap; }
    float getColGap() const { return m_colGap; }
    void setExtraContentSize(float width, float height);
    void setExtraViewSize(float width, float height);
    void setAlignType(tAlignType type);
    tAlignType getAlignType() const { return m_alignType; }
    /// Takes effect with the next scroll.
    void setGrowDirection(GrowDirection direction) { m_growDirection = direction; }
    GrowDirection getGrowDirection() const { return m_growDirection; }
    int getRows() const { return m_rows; }
    int getCols() const { return m_cols; }
    const engine::Size& getItemSize() const { return m_itemSize; }
    engine::Size getViewSize() const;
    MScrollView* getView() const { return m_scrollView.get(); }
    MScrollView* getScrollView() const { return m_scrollView.get(); }
    engine::Node* getContainer() const;
    engine::NotificationCenter* getDispatcher() const { return m_dispatcher.get(); }
    /// The item under a finger, or null.
    engine::Node* getTouchedItem() const;

    // Scrolling

    engine::Point getContentOffset() const;
    void setContentOffset(const engine::Point& offset, bool animated);
    void setContentOffsetInDuration(const engine::Point& offset, float seconds);
    /// Brings the item's row to the bottom edge, or its page into view.
    virtual void setContentOffset(int index, bool animated);
    /// Brings the item's row to the top edge.
    void setContentBeginAtIndex(int index, bool animated);
    bool isScrollToBegin() const;
    bool isScrollToEnd() const;
    bool isClippingToBounds() const;
    void setClippingToBounds(bool clipping);

    // Touches

    /// Whether items can be selected.
    void turnOnTouchEvent(bool on);
    void setTouchEnabled(bool enabled);
    void setEnabled(bool enabled);
    bool getEnabled() const;

    /// Called with the list.
    void setOnScrollViewDidScroll(const engine::Callback<engine::Object*>& callback) { m_didScroll = callback; }
    /// Called without arguments.
    void setOnScrollViewDidScroll(engine::Object* target, int scriptHandler);
    /// Posts "downloadNewList" on the shared notification centre while it is pulled beyond its end.
    void setIsForDownloadNewList(bool is) { m_isForDownloadNewList = is; }

    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidZoom(engine::ScrollView*) override {}
    void scrollViewTouchEnd(const engine::Point& point) override;
    void scrollViewDidEndMoving(engine::ScrollView* view) override;
    void scrollViewTouchBegan(const engine::Point& point) override;

protected:
    /// Works out all sizes. Reset, the list goes back to its start.
    virtual void update(bool reset);
    using engine::Object::update;
    virtual MScrollView* createScrollView();
    /// Binds a renderer when its data has changed, and places it.
    virtual void updateItem(MItemRenderer* renderer, int index, bool force);
    virtual void recoverAllObject();

    // A finger came onto an item, left it, let go on it.
    virtual void selected(engine::Node* item);
    virtual void unselected(engine::Node* item);
    virtual void activate(engine::Node* item);
    /// "selected", "unselected" or "activate".
    virtual void changeStatus(int index, const char* status);

private:
    /// One item of the window. The factory may have made no renderer for it.
    struct Entry
    {
        int index = 0;
        engine::Ref<MItemRenderer> renderer;
    };
    using Range = std::pair<int, int>; ///< first and last index

    int itemCount() const { return m_data ? m_data->count() : 0; }
    engine::Object* itemAt(int index) const { return m_data ? m_data->objectAtIndex(index) : nullptr; }
    int pageSize() const { return m_rows * m_cols; }
    float rowStep() const { return m_itemSize.height + m_rowGap; }
    float colStep() const { return m_itemSize.width + m_colGap; }
    engine::Size contentSize() const;
    void limitOffset();

    Range windowAt(const engine::Point& offset) const;
    Range horizontalWindow(float scrolled) const;
    Range verticalWindow(float scrolled) const;
    bool recycleOutside(const Range& window);
    bool fill(const Range& window);
    MItemRenderer* createItem(int index);
    void addItemToWindow(int index);
    void show(const Entry& entry);
    void recycle(const Entry& entry);
    void giveBack(MItemRenderer* renderer);
    std::vector<Entry>::iterator find(int index);
    engine::Point placeInColumn(int index, engine::Point place) const;
    engine::Point placeInRow(int index, engine::Point place) const;

    engine::Ref<MItemRendererFactory> m_factory;
    engine::Ref<MTouchContainer> m_container;
    engine::Ref<MScrollView> m_scrollView;
    engine::Ref<engine::NotificationCenter> m_dispatcher;
    engine::Ref<engine::Array> m_data;
    engine::Ref<engine::Array> m_elements;
    std::vector<Entry> m_window; ///< the items around the visible part, by index
    engine::Callback<engine::Object*> m_didScroll;
    engine::ScriptHandler m_didScrollScript;
    engine::Size m_itemSize;
    engine::Size m_extraViewSize;
    engine::Size m_extraContentSize;
    int m_rows = 0;
    int m_cols = 0;
    float m_rowGap = 0;
    float m_colGap = 0;
    float m_headGap = 0;
    float m_tailGap = 0;
    int m_direction = 0;
    unsigned m_updates = 0; ///< of the window: tells whether a call-back has made another one
    tAlignType m_alignType = KUndefined;
    GrowDirection m_growDirection = kGrowVertical;
    bool m_mustRebind = true;
    bool m_isForDownloadNewList = false;
};

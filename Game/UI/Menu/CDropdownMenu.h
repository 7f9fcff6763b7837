#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"
#include "Engine/Script/ScriptHandler.h"

#include <string>
#include <vector>

namespace engine
{
class NineSliceSprite;
}

class CDropdownMenu;

/// The base of what fills a drop-down list.
class CDropdownMenuData
{
public:
    virtual ~CDropdownMenuData() = default;

    /// The item for an index, or null, which fails the whole list.
    virtual engine::Node* dropdownMenuItemAtIndex(unsigned index, const engine::Size& itemSize,
                                                  CDropdownMenu* menu) = 0;

    unsigned getItemColumnCount() const { return m_columnCount; }
    void setItemColumnCount(unsigned count) { m_columnCount = count; }
    unsigned getItemCount() const { return m_itemCount; }
    void setItemCount(unsigned count) { m_itemCount = count; }
    const engine::Size& getItemSize() const { return m_itemSize; }
    void setItemSize(const engine::Size& size) { m_itemSize = size; }
    const std::string& getBGFrameName() const { return m_backgroundFrame; }
    void setBGFrameName(const std::string& name) { m_backgroundFrame = name; }
    const engine::Rect& getBGcapInsets() const { return m_capInsets; }
    void setBGcapInsets(const engine::Rect& insets) { m_capInsets = insets; }

    /// Without columns all items stand in one line.
    unsigned getLineCount() const;
    /// False for an index behind the last item.
    bool getLineAndColumnIdx(unsigned index, unsigned& line, unsigned& column) const;

private:
    unsigned m_columnCount = 1;
    unsigned m_itemCount = 0;
    engine::Size m_itemSize;
    std::string m_backgroundFrame;
    engine::Rect m_capInsets;
};

/// Lets a script function build the items.
class CLuaDropdownMenuData : public CDropdownMenuData
{
public:
    void registerMenuItemAtIndexHandler(int handler) { m_handler.reset(handler); }
    void unregisterMenuItemAtIndexHandler() { m_handler.reset(); }

    engine::Node* dropdownMenuItemAtIndex(unsigned index, const engine::Size& itemSize, CDropdownMenu* menu) override;

private:
    engine::ScriptHandler m_handler;
};

/// Hears which item of a drop-down list was chosen.
class CDropdownMenuDelegate
{
public:
    virtual ~CDropdownMenuDelegate() = default;

    virtual void onSelectDropdownMenuItem(engine::Node* item) = 0;
};

/// A list that unfolds under its anchor point and closes when an item is chosen.
class CDropdownMenu : public engine::Node, public engine::TouchDelegate
{
public:
    CDropdownMenu();
    ~CDropdownMenu() override;
    /// Owns neither.
    static CDropdownMenu* create(CDropdownMenuData* data, CDropdownMenuDelegate* delegate = nullptr);
    using engine::Node::init;
    bool init(CDropdownMenuData* data, CDropdownMenuDelegate* delegate);

    void showDropdownMenu(bool open);
    bool getIsShowed() const { return m_isShowed; }
    /// Whether the list is open and has an item there.
    bool isOpenAt(engine::Touch* touch) const { return m_isShowed && findItem(touch); }
    /// Builds the items anew at the next opening.
    void setNeedRecreate(bool need) { m_needRecreate = need; }
    /// An item of the last building, to be used again. Null when none is left.
    engine::Node* dequeueItem();

    engine::Node* getMenuItemByIndex(unsigned index);
    engine::Node* getTouchedItem() const { return m_touchedItem.get(); }

    /// A script function that hears of the choice in place of the delegate.
    void registerSelectHandler(int handler) { m_selectHandler.reset(handler); }
    void unregisterSelectHandler() { m_selectHandler.reset(); }

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

protected:
    virtual void onItemTouched(engine::Node* item);
    virtual void onItemTouchedEnd();
    bool createDropdownMenuBackground();
    bool createDropdownMenuItems();

private:
    void recreate();
    void unfold();
    void fold();
    /// Where an item of that line waits while the menu is closed.
    float getFoldedY(unsigned line) const;
    engine::Node* findItem(engine::Touch* touch) const;

    CDropdownMenuData* m_data = nullptr;
    CDropdownMenuDelegate* m_delegate = nullptr;
    engine::ScriptHandler m_selectHandler;
    engine::Ref<engine::NineSliceSprite> m_background;
    std::vector<engine::Ref<engine::Node>> m_items;
    std::vector<engine::Ref<engine::Node>> m_pool; ///< items of the last building
    engine::Weak<engine::Node> m_touchedItem;
    bool m_needRecreate = false;
    bool m_isShowed = false;
};

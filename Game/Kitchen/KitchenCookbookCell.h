/*
 * Declares the abstract base of the cookbook tiles, a menu item that also has signal slots. It
 * holds the cookbook, its page and display positions and a flag for lazy filling, while derived
 * tiles supply the looks.
 */
#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Menu/MenuItem.h"

namespace engine
{
// Forward declarations are enough, since these types appear below just as pointers and references.
class Node;
class Sprite;
}
class CPageScrollView;
class Cookbook;
class KitchenCookbookLayer;
class StoreData;

/// What all cookbook tiles show: dish, utensil, lock, remaining time.
class KitchenCookbookCell : public engine::MenuItem, public engine::has_slots
{
public:
    explicit KitchenCookbookCell(const Cookbook& cookbook);
    ~KitchenCookbookCell() override;

    using engine::MenuItem::init;
    // The using line keeps the base class's init overloads visible, which this one would otherwise
    // hide.
    virtual bool init(const engine::MenuHandler& tapped);
    // A tile class can be created once it overrides this and the three pure virtual methods below.
    virtual void initCell() = 0;
    virtual void setTimeSpritePosition(bool finalProduct) = 0;
    virtual void showFavoriteSign() = 0;
    virtual void likeCookbook(int cookbookId, bool liked) = 0;
    void onEnter() override;
    void onExit() override;
    void selected() override;
    void unselected() override;

    static engine::Size getBgPanelSize();

    /// Fills the tile when it is first needed.
    void lazyInit();
    bool isInited() const { return m_isInited; }
    void updateNum();
    /// True when the lock went.
    bool addOrRemoveMask();

    const Cookbook* getCookbook() const { return m_cookbook; }
    int getCookbookId() const { return m_cookbookId; }
    int getPageIndex() const { return m_pageIndex; }
    void setPageIndex(int page) { m_pageIndex = page; }
    void setDisplayIndex(int index) { m_displayIndex = index; }
    void setPageView(CPageScrollView* pageView);
    void setCookbookLayer(KitchenCookbookLayer* panel);

protected:
    void loadIcon();
    void trySetItemIcon(engine::Node* node, engine::Sprite*& sprite, StoreData* item);
    void setItemIcon(engine::Node* node, engine::Sprite*& sprite, const char* path, bool large);
    void internetImageReady(const char* path, const char* name, const char* kind);
    void addTimeLabelForTimeLimitedCookbook(bool finalProduct);
    // The default argument allows a direct call as well as one from a timer that passes a float.
    void cookbookCountDown(float = 0);

    const Cookbook* m_cookbook; ///< in the KitchenConfig
    // Kept beside the pointer, so getCookbookId works without touching the cookbook.
    int m_cookbookId;
    bool m_isInited = false;
    // Starts at -1, which differs from a first page of 0.
    int m_pageIndex = -1;
    int m_displayIndex = 0;
};

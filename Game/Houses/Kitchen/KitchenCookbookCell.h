#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Menu/MenuItem.h"

namespace engine
{
class Label;
class Node;
class Sprite;
}
class CPageScrollView;
class Cookbook;
class KitchenCookbookLayer;

/// What all cookbook tiles show: dish, utensil, lock, remaining time.
class KitchenCookbookCell : public engine::MenuItem, public engine::has_slots
{
public:
    explicit KitchenCookbookCell(const Cookbook& cookbook);
    ~KitchenCookbookCell() override;

    using engine::MenuItem::init;
    virtual bool init(const engine::MenuHandler& tapped);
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
    /// Makes the tile's background and takes its size.
    void addBackground(const char* frame, const engine::Size& size);
    /// The dish's name, cut to the width.
    void addName(float width);
    /// The frame for the tool that the dish needs, if any.
    void addUtensilFrame();
    void addBarnCount(const engine::Point& iconPlace, const engine::Point& countPlace);
    void showFavoriteSignAt(const engine::Point& place);
    void hideSign();
    void loadIcon();
    void trySetItemIcon(engine::Node* node, engine::Weak<engine::Sprite>& icon, int itemId);
    void setItemIcon(engine::Node* node, engine::Weak<engine::Sprite>& icon, const char* path, bool large);
    void internetImageReady(const char* path, const char* name, const char* kind);
    void addTimeLabelForTimeLimitedCookbook(bool finalProduct);
    void cookbookCountDown(float = 0);

    const Cookbook* m_cookbook; ///< in the KitchenConfig
    int m_cookbookId;
    engine::Weak<engine::Sprite> m_background;
    engine::Weak<engine::Sprite> m_timeSprite;

private:
    void unselectWhenDragged(float);

    bool m_isInited = false;
    int m_pageIndex = -1;
    int m_displayIndex = 0;
    engine::Weak<engine::Sprite> m_dishIcon;
    engine::Weak<engine::Sprite> m_utensilFrame;
    engine::Weak<engine::Sprite> m_utensilIcon;
    engine::Weak<engine::Sprite> m_favoriteSign;
    engine::Weak<engine::Label> m_timeLabel;
    int m_smallestTimeSize = 100; ///< of the time's font, which never grows again
    engine::Weak<CPageScrollView> m_pageView;
    engine::Weak<KitchenCookbookLayer> m_panel;
};

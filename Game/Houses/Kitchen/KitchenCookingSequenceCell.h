#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Menu/MenuItem.h"

namespace engine
{
class Sprite;
}

/// Tab that leads back to a recipe left behind.
class KitchenCookingSequenceCell : public engine::MenuItem, public engine::has_slots
{
public:
    static KitchenCookingSequenceCell* create(int cookbookId, const engine::MenuHandler& tapped);

    using engine::MenuItem::init;
    bool init(int cookbookId, const engine::MenuHandler& tapped);
    void onEnter() override;
    void onExit() override;
    void selected() override;
    void unselected() override;

    int getCookbookId() const { return m_cookbookId; }
    void trySetProductSequenceIcon(int itemId);
    void setProductSequenceIcon(const char* path);
    void setAllItemsOpacity(int opacity);

    void appear();
    /// Removes the tab at the end.
    void disappear();
    void childrenAppearAction();
    void childrenDisappearAction();
    void childAppearAction(engine::Sprite* sprite);
    void childDisappearAction(engine::Sprite* sprite);
    void removeBGPanel();
    void productSelectAction();
    void productUnselectAction();

protected:
    void internetImageReady(const char* path, const char* name, const char* kind);

private:
    int m_cookbookId = 0;
    float m_iconScale = 0.4f; ///< of the icon at rest
    engine::Weak<engine::Sprite> m_tab;
    engine::Weak<engine::Sprite> m_icon;
};

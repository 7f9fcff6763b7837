#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"

#include <vector>

namespace engine
{
class Label;
class Sprite;
}
class Cookbook;
class KitchenCookingLayer;
class StoreData;

/// A cookbook's materials, product and make button, with the cook animation.
class KitchenMakerPanel : public engine::Node, public engine::has_slots
{
public:
    static KitchenMakerPanel* create(KitchenCookingLayer* cookingLayer);

    KitchenMakerPanel();
    ~KitchenMakerPanel() override;

    void onEnter() override;
    void onExit() override;

    void setCookingLayer(KitchenCookingLayer* cookingLayer);
    void setCookbook(const Cookbook* cookbook) { m_cookbook = cookbook; }
    const Cookbook* getCookbook() const { return m_cookbook; }
    /// -1 without one.
    int getCookbookId() const;
    /// Takes over a copy of the nodes that KitchenCookingLayer::createMakeNode() makes.
    void setView(engine::Node* view);
    /// Fills the panel when it comes to the front.
    void lazyLoadInfo();
    bool hasLoaded() const { return m_hasLoaded; }
    void updateState();

    void trySetItemIcon(engine::Node* node, engine::Sprite*& sprite, StoreData* item);
    void setItemIcon(engine::Node* node, engine::Sprite*& sprite, const char* path, bool isProduct);
    /// 0 and 1 the materials, 2 the product.
    float getIconScale(int index) const { return m_iconScales[index]; }
    /// Materials and product. Some may be null.
    const std::vector<engine::Sprite*>& getSpriteVec();
    engine::Label* getMaterial1NumLabel() const;
    engine::Label* getMaterial2NumLabel() const;
    void layoutMaterialNums();

    void enableMenu(bool enabled);
    void setMenuPriority(float = 0);
    /// 0 or 1.
    void disableMenuItemsForMaterial(int index);
    void restoreMenuItemsForMaterial();
    float getMakerPanelWidth();
    float getMakerPanelHeight();

    // The cook animation

    void productFlyToBarn();
    void productShowBlastAction();
    void pruductSunShineAction();

protected:
    void internetImageReady(const char* path, const char* name, const char* kind);

private:
    const Cookbook* m_cookbook = nullptr; ///< in the KitchenConfig
    bool m_hasLoaded = false;
    float m_iconScales[3] = {1, 1, 1};
    std::vector<engine::Sprite*> m_sprites;
};

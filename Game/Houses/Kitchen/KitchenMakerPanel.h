#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"

#include <array>
#include <vector>

namespace engine
{
class Label;
class Menu;
class MenuItemSprite;
class Sprite;
}
class Cookbook;
class KitchenCookingLayer;
struct CookMaterial;

/// A cookbook's materials, product and make button, with the cook animation.
class KitchenMakerPanel : public engine::Node, public engine::has_slots
{
public:
    static KitchenMakerPanel* create(KitchenCookingLayer* cookingLayer);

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

    engine::Node* getProductNode() const { return m_productNode.get(); }
    void trySetItemIcon(engine::Node* node, engine::Weak<engine::Sprite>& icon, int itemId);
    void setItemIcon(engine::Node* node, engine::Weak<engine::Sprite>& icon, const char* path, bool isProduct);
    /// 0 and 1 the materials, 2 the product.
    float getIconScale(int index) const { return m_iconScales[index]; }
    /// Materials and product. Some may be null.
    std::vector<engine::Sprite*> getSpriteVec() const;
    engine::Label* getMaterial1NumLabel() const;
    engine::Label* getMaterial2NumLabel() const;
    void layoutMaterialNums();

    void enableMenu(bool enabled);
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
    /// What the panel shows of one material.
    struct Slot
    {
        engine::Weak<engine::Node> node; ///< holds the icon
        engine::Weak<engine::Node> countArea;
        engine::Weak<engine::Node> needArea;
        engine::Weak<engine::MenuItemSprite> buy;
        engine::Weak<engine::MenuItemSprite> ask;
        engine::Weak<engine::MenuItemSprite> craft;
        engine::Weak<engine::MenuItemSprite> giftBox;
        engine::Weak<engine::Label> count;
        engine::Weak<engine::Label> need;
        engine::Weak<engine::Sprite> icon;
    };

    void fillSlot(Slot& slot, const CookMaterial& material);
    void updateSlot(Slot& slot, const CookMaterial& material, int shownCount);
    void addMakeButton();
    /// Everything that the cook animation needs is there.
    bool canAnimate() const;
    /// Between the materials, where they meet.
    engine::Point getMeetingPoint() const;
    engine::Sprite* copyIcon(const engine::Weak<engine::Sprite>& icon, int z);
    void flyTogether(int index, const engine::Point& meetingPoint);
    void flyProduct(const engine::Point& meetingPoint);

    const Cookbook* m_cookbook = nullptr; ///< in the KitchenConfig
    engine::Weak<KitchenCookingLayer> m_cookingLayer;
    engine::Weak<engine::Node> m_view;
    engine::Weak<engine::Node> m_background;
    engine::Weak<engine::Menu> m_menu;
    std::array<Slot, 2> m_slots;
    engine::Weak<engine::Node> m_productNode;
    engine::Weak<engine::Sprite> m_productIcon;
    engine::Weak<engine::Label> m_productCount;
    bool m_hasLoaded = false;
    float m_iconScales[3] = {1, 1, 1};
};

/*
 * Declares a popup layer that offers a machine's products as menu buttons in a scroll view, with
 * labels for a name, a price and materials. The layer is the scroll view's delegate as well as the
 * target of the button callbacks, so scrolling and choosing both end up in this class. Its
 * references to the input, the labels, the menu and the arrows are weak and keep nothing alive, so
 * code that uses one has to reckon with its being gone.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <set>
#include <string>
#include <vector>

namespace engine
{
class Label;
class Menu;
class MenuItemSprite;
class Sprite;
}
class MachineInput;

/// A simple popup with one button for each product of a machine.
class MachineMultiSelectorPopup : public CBaseLayer, public engine::ScrollViewDelegate, public engine::has_slots
{
public:
    /// Over the HUD, which is dimmed meanwhile.
    static void show(MachineInput* input);
    explicit MachineMultiSelectorPopup(MachineInput* input);
    ~MachineMultiSelectorPopup() override;

    void closePopUp(engine::Object* sender);
    void inputSelected(engine::Object* sender);

    void close() override;
    void internetImageReady(const char* path, const char* id, const char* type) override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    // Once ccTouchBegan has claimed a touch, its moving and ending have no further effect here.
    void ccTouchMoved(engine::Touch*, engine::Event*) override {}
    void ccTouchEnded(engine::Touch*, engine::Event*) override {}
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidEndMoving(engine::ScrollView* view) override;

private:
    void createView();
    void addContinueButton();
    void redrawInputs();
    engine::MenuItemSprite* makeButton(int product);
    engine::MenuItemSprite* getButton(int product) const;
    void addIconsInSight();
    void setButtonIcon(engine::MenuItemSprite* button, const char* path);
    void addArrows();
    void updateArrows();
    void updateSelectedAttributes();

    engine::Weak<MachineInput> m_input; ///< once it has gone, nothing can be chosen any more
    std::vector<std::string> m_products;
    // As a set it holds a product once, however often the view scrolls over its button.
    std::set<int> m_shownProducts; ///< whose buttons were in sight
    engine::Weak<engine::Label> m_name;
    engine::Weak<engine::Label> m_price;
    engine::Weak<engine::Label> m_materials;
    engine::Weak<engine::Sprite> m_coin;
    engine::Weak<engine::ScrollView> m_scrollView;
    engine::Weak<engine::Menu> m_buttons;
    engine::Weak<engine::Sprite> m_leftArrow;
    engine::Weak<engine::Sprite> m_rightArrow;
};

/*
 * Lets the player pick one of a producer's products and a number of units, and keeps the choice in
 * m_state, the batch in preparation. Two numberings of products meet here: m_chosen is a place
 * among the products offered, while m_state stores a place in the producer's full list, and
 * toFullIndex leads from the first to the second. m_materials and m_maximum belong to the chosen
 * product, so they have to be renewed whenever it changes.
 */
#pragma once

#include "Engine/Scroll/ScrollView.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <vector>

namespace engine
{
class Event;
class Label;
class Menu;
class MenuItemSprite;
class Object;
class Touch;
}
class AreaBase;
class CBatchProducingState;
class CGiftSlider;
class NewMachine;
class QMAlertWindow;

/// Panel to choose product and quantity of a new batch.
class CBatchProducingSetupLayer : public CBaseLayer, public QMAlertWindowDelegate, public engine::ScrollViewDelegate
{
public:
    explicit CBatchProducingSetupLayer(AreaBase* producer);
    ~CBatchProducingSetupLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    bool respondToBackBtn() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;

private:
    /// Nodes of the layout.
    enum Part : int
    {
        ProductsFrame = 0,
        TitleFrame = 1,
        SubtitleFrame = 2,
        ProductLine = 3,
        SliderBar = 4,
        SliderKnob = 5,
        TimeFrame = 6,
        OpFrame = 7,
        Materials = 8,
        SliderMin = 9,
        SliderMax = 10,
        LeftArrow = 11,
        RightArrow = 12,
        Buttons = 20
    };
    // These values overlap with those of Part: 11 is both LeftArrow and MinusTen. Passing a
    // button's number to getPart would therefore find a node of the layout and not the button.
    enum Button : int
    {
        Close = 1,
        MinusOne = 2,
        PlusOne = 3,
        Start = 4,
        MinusTen = 11,
        PlusTen = 12
    };

    // Searches the panel's own children. The result is null if the node is of another type than T,
    // so callers must test it wherever the layout may differ.
    template <class T = engine::Node> T* getPart(int tag) const
    {
        return dynamic_cast<T*>(getPanel()->childByTag(tag));
    }
    engine::MenuItemSprite* getButton(int tag) const;
    void initTitles();
    void initSlider();
    void initTimeAndOPLabel();
    void initMenu();
    void addTenButton(int tag, int source, const char* caption);
    void initMaterialPanel();

    void onMenuPressed(engine::Object* sender);
    void changeCount(int step);
    void chooseProductCount();
    void updateUI();
    void updateSlider();
    void updateBatchBtn();
    void updateForProduceNumChange();
    bool startBatchProducing();
    bool checkMaterialsEnough();
    void showOnProducer();

    // Products and their materials

    NewMachine* getMachine() const;
    /// Among those offered.
    int getFirstChoice() const;
    int toFullIndex(int index) const;
    bool isRefused(int productId) const;
    void initProductListView();
    engine::MenuItemSprite* drawProduct(int index, int productId);
    void addIconsInSight();
    void productSelect(engine::Object* sender);
    void switchProduct(int index);
    void reloadMaterialsNode();
    void updateMaterialPanel();
    void updateProductCount();
    void adjustVisibilityOfArrows();

    engine::Ref<CBatchProducingState> m_state; ///< in preparation
    engine::Ref<CGiftSlider> m_slider;
    std::vector<int> m_products;  ///< that the producer offers
    // Has to be cleared before each fill, because the state appends to it. An input that takes no
    // material for the product leaves no entry, so a place here may differ from the input's
    // number.
    std::vector<int> m_materials; ///< of the chosen one, by input
    int m_maximum = 0;            ///< units that the stock allows
    int m_chosen = 0;             ///< among those offered
    float m_knobStart = 0;
    bool m_isSliding = false;
    // The node tree owns the list and its menu once they are added; these weak references only
    // give access, and methods that may run early test them first.
    engine::Weak<engine::ScrollView> m_list;
    engine::Weak<engine::Menu> m_productMenu;
    engine::Weak<engine::Label> m_timeLabel;
    engine::Weak<engine::Label> m_opLabel;
};

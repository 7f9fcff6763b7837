#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scroll/TableView.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <memory>
#include <vector>

namespace engine
{
class Label;
class MenuItemImage;
class Sprite;
}
class IMachineProductSelectorController;
class MachineProductSelectorCell;

/// The panel in which the player chooses what a machine makes: products scroll under a frame, and the one in the frame
/// is made.
class MachineProductSelector : public CBaseLayer,
                               public engine::AnimationDelegate,
                               public engine::MemberAssigner,
                               public engine::TableViewDataSource,
                               public engine::TableViewDelegate
{
public:
    /// By which the farm scene knows the panel.
    static constexpr int panelTag = 12354;

    /// Owns the controller from now on, also when it answers null.
    static MachineProductSelector* create(IMachineProductSelectorController* controller);
    explicit MachineProductSelector(IMachineProductSelectorController* controller);
    ~MachineProductSelector() override;
    bool init() override;

    /// A star of which only a part is filled, from 0 to 1.
    engine::Sprite* createStarSprite(float fraction);
    /// Opens the explanation of mastery.
    void menuCallback(engine::Object* sender);

    // For the tutorial

    int getCurrentSelectIndex();
    /// The product in the frame can't be made yet, and the panel says why.
    bool isShowingLock() const { return m_lockInfo; }
    /// In the world; the product is counted in the order of all. It comes into sight, and the choice stays.
    engine::Point getSpecifyCellPosition(int allIndex);
    /// Whether the camera goes back when the panel closes.
    void setNeedMoveBack(bool moveBack) { m_needsMoveBack = moveBack; }
    void unfocusOnOptionArea();

    // What a cell of the table stands for; 0 for none

    int getProductIdByCellIndex(int cell);
    int getMaterialIdByCellIndex(int cell);
    std::vector<int> getAllMaterialIdsByCellIndex(int cell);

    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::Size cellSizeForTable(engine::TableView* table) override;
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;
    unsigned numberOfCellsInTableView(engine::TableView* table) override;
    void tableCellTouched(engine::TableView* table, engine::TableViewCell* cell) override;
    void tableViewDidEndMoving(engine::TableView* table) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewAnimatedScrollEnd(engine::ScrollView* view) override;

protected:
    // What a selector with mastery does in its own way. False ends the making of the panel.

    /// The panel is open.
    virtual void checkAndShowTutorial() {}
    virtual bool addMachineName();
    virtual bool addMachineMastery() { return true; }
    virtual bool initMenuItems();
    /// Says what the locked product in the frame needs.
    virtual void addMachineMasteryOfLockInfo();

    std::unique_ptr<IMachineProductSelectorController> m_controller;
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<engine::Node> m_panelBackground;
    engine::Ref<engine::Node> m_productList;
    engine::Ref<engine::Sprite> m_selectedProductBackground;
    engine::Ref<engine::Node> m_selectedProduct;
    engine::Ref<engine::Node> m_machineName;
    engine::Ref<engine::Node> m_machineMastery;
    engine::Ref<engine::MenuItemImage> m_tutorialButton;
    engine::Ref<engine::Node> m_productName;
    engine::Ref<engine::MenuItemImage> m_arrowLeft;
    engine::Ref<engine::MenuItemImage> m_arrowRight;
    engine::Weak<engine::TableView> m_tableView;
    engine::Weak<engine::Node> m_lockInfo; ///< of the locked product in the frame
    engine::Weak<MachineProductSelectorCell> m_selectedCell;

private:
    bool addCCBI();
    bool initTableView();
    /// Two blank cells stand before the products, and two after them.
    int convertToCellIndex(int activeIndex) const { return activeIndex + 2; }
    int convertToOptionIndex(int cell) const { return cell - 2; }
    /// The product's place in the order of all, -1 for a blank cell.
    int getAllIndexByCellIndex(int cell);
    int getCellIndexByAllIndex(int allIndex);
    void moveCellToCenter(engine::TableView* table, int cell, bool animated);
    void showInCenter(engine::TableView* table, int cell, bool animated);
    int whichCellWillBeMovedToCenter(engine::TableView* table);
    void selectProductByCellIndex(int cell);
    void selectCell(int cell);
    void showLockInfo();
    void updateArrows();
    void updateProductName(int productId);
    void updateOwnedCount(int productId);
    void updateOfferBadge(int productId);
    void updateLeftTime(float = 0);
    void showLeftTime();
    void focusOnOptionArea();
    void closeTip();

    std::vector<int> m_products; ///< in the order of the strip
    engine::Weak<engine::Label> m_nameLabel;
    engine::Weak<engine::Sprite> m_barnIcon;
    engine::Weak<engine::Label> m_countLabel;
    int m_middleCell = -1;
    bool m_isOfferRunning = false;
    bool m_needsMoveBack = true;
};

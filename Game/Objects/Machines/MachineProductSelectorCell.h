#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scroll/TableView.h"

class IMachineProductSelectorController;

/// One product in the strip of the selector. Product 0 is a blank cell.
class MachineProductSelectorCell : public engine::TableViewCell, public engine::has_slots, public engine::TouchDelegate
{
public:
    static MachineProductSelectorCell* create(IMachineProductSelectorController* controller,
                                              const engine::Size& cellSize, const engine::Size& iconSize,
                                              int productId);
    using engine::TableViewCell::init;
    bool init(IMachineProductSelectorController* controller, const engine::Size& cellSize, const engine::Size& iconSize,
              int productId);

    int getProductId() const { return m_productId; }
    /// The cell stands for another product now.
    void updateWithProductId(int productId);
    /// Draws the same one anew.
    void updateStatus();
    void onTouched();
    /// It stands in the frame.
    void setSelected(bool selected);

    void internetImageReady(const char* path, const char* id, const char* type);
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    void loadProductIcon();
    void addProductIcon(const char* path);
    void addLock();
    void addNewsMark();
    /// Shrinks the icon, perhaps only for a moment.
    void playPress(bool comesBack);

    IMachineProductSelectorController* m_controller = nullptr; ///< the panel's
    int m_productId = 0;
    float m_iconSide = 0;
    float m_iconScale = 1;
};

/*
 * Declares a panel that shows one promotion context and also receives alert-window answers, image
 * arrivals and the back button. The context comes from the constructor and can be replaced through
 * setContext().
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
// Only pointers to these types appear below, so naming them is enough and their headers stay out.
class Object;
}

class CSingleItemPromotionContext;
class QMAlertWindow;

/// Offers one item at a discount.
class CSingleItemPromotionLayer : public CBaseLayer, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    CSingleItemPromotionLayer();
    ~CSingleItemPromotionLayer() override;
    bool init() override;
    void onEnter() override;
    void onExit() override;
    void close() override;
    void internetImageReady(const char* path, const char* name, const char* kind) override;
    bool respondToBackBtn() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    virtual void onBuyButtonClicked();

    // Only the pointer changes: the former context is not freed and nothing is redrawn. The caller
    // must keep the new one alive while the panel uses it.
    void setContext(CSingleItemPromotionContext* context) { m_context = context; }
    void setTipsBtnVisible(bool visible);
    void menuCallback(engine::Object* sender);

protected:
    void onTipsButtonClicked();
    void addTitle();
    void addDiscountInfoLabel();
    void addTimeTip();
    void addPriceLabel();
    void addTextOnBtn();
    void initTimeNode();
    void displayProduct();
    void initRemainTime();
    void updateRemainTime(float);
    void setItemPanelOpacity(float);
    void timeOver();
    void runMovingUpAnimation();

private:
    CSingleItemPromotionContext* m_context; ///< not owned
};

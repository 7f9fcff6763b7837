#pragma once

#include "Game/Objects/Building/ProcessingHouse.h"

#include <string>

/// The beauty shop on the farm. A bubble shows a finished product; the panels are the scripts'.
class BeautyShop : public ProcessingHouse
{
public:
    static constexpr int itemId = 32000;

    explicit BeautyShop(AreaData* record);

    void openUI() override;
    void openStatisticUI();
    void showBubble(bool show);
    void setSlotNum() override;
    void performCustomActions(int action) override;
    bool isNeedShowBubble() override;

protected:
    void onBubbleRemoved() override { m_shownState.clear(); }
    void onBubbleClicked(engine::Object* sender) override;

private:
    std::string m_shownState; ///< of the product in the bubble, as the scripts call it
};

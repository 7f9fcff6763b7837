#pragma once

#include "Game/Objects/Building/ProcessingHouse.h"

/// The seafood house on the farm. A bubble shows what can be collected; its statistics are the scripts'.
class SeafoodHouse : public ProcessingHouse
{
public:
    static constexpr int itemId = 31000;

    explicit SeafoodHouse(AreaData* record);

    void openUI() override;
    static void showPanel();
    void setSlotNum() override;
    using ProcessingHouse::isAreaBaseTouched;
    bool isAreaBaseTouched(const engine::Point& point) override;
    bool isNeedShowBubble() override;

protected:
    void onBubbleRemoved() override { m_bubbleItemId = 0; }
    void onBubbleClicked(engine::Object* sender) override;

private:
    int m_bubbleItemId = 0; ///< 0 while it doesn't show
    bool m_isScriptLoaded = false;
};

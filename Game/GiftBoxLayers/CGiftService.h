#pragma once

#include "Engine/Base/Object.h"

/// Where the gift box shows the player's gifts. -1 is none.
enum GIFT_TYPE : int;

/// Keeps the player's gifts and uses them.
class CGiftService : public engine::Object
{
public:
    static CGiftService* instance();

    GIFT_TYPE getCurrentGiftType() const { return m_currentGiftType; }
    void setCurrentGiftType(GIFT_TYPE type) { m_currentGiftType = type; }

private:
    GIFT_TYPE m_currentGiftType = static_cast<GIFT_TYPE>(-1);
};

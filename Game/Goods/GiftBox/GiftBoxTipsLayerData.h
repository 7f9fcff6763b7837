#pragma once

#include "Game/UI/Tip/CScrollTipsLayerData.h"

class CScrollTipsLayer;

/// What the gift box's tabs are for.
class GiftBoxTipsLayerData : public CScrollTipsLayerData
{
public:
    /// The panel that gets it deletes it.
    static GiftBoxTipsLayerData* create();
    bool init() override;
    float scrollCellHeight() const override;
};

CScrollTipsLayer* createGiftBoxTipsLayer();

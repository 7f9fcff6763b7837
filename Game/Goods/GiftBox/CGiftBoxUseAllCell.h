#pragma once

#include "Engine/Scroll/TableView.h"
#include "Game/Goods/GiftBox/CGiftService.h"

namespace engine
{
class Object;
}

class CGiftBoxLayerImp;

/// The cell that uses all gifts of its tab.
class CGiftBoxUseAllCell : public engine::TableViewCell
{
public:
    static CGiftBoxUseAllCell* create(CGiftBoxLayerImp* giftBox, GIFT_TYPE type);
    using engine::TableViewCell::init;
    bool init(CGiftBoxLayerImp* giftBox, GIFT_TYPE type);
    void onMenuPressed(engine::Object* sender);

protected:
    bool initPanel();

private:
    CGiftBoxLayerImp* m_giftBox = nullptr; ///< outlives the cells in the table
    GIFT_TYPE m_type = GIFT_TYPE_NONE;
};

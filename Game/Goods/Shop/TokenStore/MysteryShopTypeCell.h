#pragma once

#include "Game/Goods/Shop/ShopTypeCell.h"

/// One kind in the token store's class list.
class MysteryShopTypeCell : public ShopTypeCell
{
public:
    static MysteryShopTypeCell* create(const std::string& kind, bool, bool locked, engine::Node* normal,
                                       engine::Node* selected);

    using ShopTypeCell::ShopTypeCell;

    bool initIcon() override;
};

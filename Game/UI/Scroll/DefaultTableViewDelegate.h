#pragma once

#include "Engine/Scroll/TableView.h"

/// For tables whose cells react only through their own buttons.
class DefaultTableViewDelegate : public engine::TableViewDelegate
{
public:
    void tableCellTouched(engine::TableView*, engine::TableViewCell*) override {}
};

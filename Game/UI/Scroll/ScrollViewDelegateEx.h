#pragma once

#include "Engine/Scroll/ScrollView.h"

/// Hides the parts of a list that are out of view.
class ScrollViewDelegateEx : public engine::ScrollViewDelegate
{
public:
    void scrollViewDidScroll(engine::ScrollView* view) override;
};

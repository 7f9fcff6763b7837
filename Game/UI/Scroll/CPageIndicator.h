#pragma once

#include "Engine/Scene/Layer.h"

/// A row of dots that shows the current page, for panels that turn pages by other means.
class CPageIndicator : public engine::Layer
{
public:
    static CPageIndicator* create();

    CPageIndicator();
    ~CPageIndicator() override;
    bool init() override;

    void adjustIndicatorNum(int count);
    float calculIndicatorX(int index, int count);
    void updateIndicator(int index);
};

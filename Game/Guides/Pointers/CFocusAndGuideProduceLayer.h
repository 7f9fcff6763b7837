#pragma once

#include "Game/Guides/Pointers/CFocusAreaBaseLayer.h"

/// Leads to a building and preselects its product.
class CFocusAndGuideProduceLayer : public CFocusAreaBaseLayer
{
public:
    static CFocusAndGuideProduceLayer* create(AreaBase* area, int productId);

    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    int m_productId = 0;
};

#pragma once

#include "Engine/Scroll/ScrollView.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Node;
class Object;
}
class CFishingRod;

/// Panel in which rods or nets are bought and chosen.
class CFishingRodSelectLayer : public CBaseLayer, public engine::ScrollViewDelegate
{
public:
    /// The rod to advertise may be null.
    static CFishingRodSelectLayer* create(CFishingRod* promoted);

    CFishingRodSelectLayer();
    ~CFishingRodSelectLayer() override;

    virtual CFishingRod* getPromoteRod() const;
    virtual void setPromoteRod(CFishingRod* rod);
    void onEnter() override;
    void onMenuItemClose(engine::Object* sender) override;
    bool respondToBackBtn() override;

    /// For the tutorial: 0 changes to its rod, 1 closes the panel; else null.
    engine::Node* getGuideSelectBtn(int index);
    void setRodChanged() { m_isRodChanged = true; }
    void menuCallback(engine::Object* sender);

private:
    bool m_isRodChanged = false;
};

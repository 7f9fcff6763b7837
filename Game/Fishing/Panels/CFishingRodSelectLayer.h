#pragma once

#include "Game/Fishing/Panels/FishingGearLayer.h"

class CFishingRod;

/// Panel in which rods or nets are bought and chosen.
class CFishingRodSelectLayer : public FishingGearLayer
{
public:
    /// The rod to advertise may be null.
    static CFishingRodSelectLayer* create(CFishingRod* promoted);

    CFishingRodSelectLayer();
    ~CFishingRodSelectLayer() override;
    using FishingGearLayer::init;
    bool init(CFishingRod* promoted);

    virtual CFishingRod* getPromoteRod() const;
    virtual void setPromoteRod(CFishingRod* rod);
    void onMenuItemClose(engine::Object* sender) override;
    bool respondToBackBtn() override;

    void setRodChanged() { m_isRodChanged = true; }
    void menuCallback(engine::Object* sender);

private:
    /// Nets have a line below the title, with a button that shows which rod belongs to which.
    void addNetTitle();
    void pointAtPromotedRod();

    engine::Ref<CFishingRod> m_promotedRod;
    bool m_isRodChanged = false;
};

/*
 * Declares the panel that acts for one Duzovazere building, which is handed over through
 * setDuzovazere and remembered by a weak reference. The layer's life cycle comes from CBaseLayer
 * by way of three overrides.
 */
#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

// A declaration is enough for a pointer parameter and for the type argument of Weak, so users of
// the panel don't pull in the building's header.
class Duzovazere;

/// The crop harvester's panel: sow, harvest or pick everything.
class DuzovazereUI : public CBaseLayer
{
public:
    static DuzovazereUI* create();
    DuzovazereUI();
    ~DuzovazereUI() override;

    void setDuzovazere(Duzovazere* building);
    void menuCallback(engine::Object* sender);
    void updateGasolineValue();
    void sowAllCrops();
    void harvestAllCrops();
    void pickAllCrops();
    void closeUI();

    bool init() override;
    void onEnter() override;
    void close() override;

private:
    // The panel doesn't own the building. It can be gone before the panel is, so check the
    // reference before each use.
    engine::Weak<Duzovazere> m_pDuzovazere;
};

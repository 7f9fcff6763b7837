#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

class CDuzovazereController;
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
    void addTexts();
    void addButtons();
    /// Does a use of the harvester, or tells why it can't be done.
    bool use(bool (CDuzovazereController::*work)(), const char* nothingToDo);
    void tellLackOfGas();

    bool m_isChoosingSeed = false; ///< the use goes on after the panel has closed
    engine::Weak<Duzovazere> m_pDuzovazere;
};

#pragma once

#include "Game/Objects/AreaBase.h"
#include "Game/Objects/Building/ProducingStatusUI.h"

/// A map object whose behaviour is written in scripts: each event goes to them after the base has done its part.
class LuaMapObject : public AreaBase, public ProducingStatusUIDelegate
{
public:
    explicit LuaMapObject(AreaData* record);

    /// False when the script can't build the object.
    bool init() override;

    void addActiveParticleEffect() override;
    void removeActiveParticleEffect() override;
    void addMoveSelectionPopup(bool isNew, bool isPlacing) override;
    void removeMoveSelectionPopup() override;
    void showStatusUI(bool show = false) override;
    using AreaBase::setObjectHighlight;
    void setObjectHighlight(bool highlight) override;
    void rotateObject() override;
    void removeFromMapArea() override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

    double getProgressPercentage() override;
    int getRemainingTime() override;
    int getOpForQuicken() override;
    void onQuickenBarClicked() override;
    void onProducingFinished() override;

    /// The guide points at a product.
    virtual void onGuideProduct(int productId);
};

#pragma once

#include "Game/Objects/Upgrade/IncompleteLevelUpUICell.h"

class IncompleteBuilding;
class PlayerData;

/// One condition of the construction panel. A visitor can send the material.
class IncompleteBuildingCell : public IncompleteLevelUpUICell
{
public:
    IncompleteBuildingCell(const UpgradeCond& condition, AreaBase* object, IncompleteBuilding* panel);

protected:
    void addItemButtons(StoreData* item) override;
    std::string getCardPicture() const override;
    void use(MaterialSource source) override;

private:
    void addInfoIcon();
    /// A reason not to send a gift.
    void showAnimatedLabel(const char* text, engine::Node* button);
    /// The player is told when not.
    bool isCloseEnough(const PlayerData* neighbour, engine::Node* button);

    // Buttons

    void sendFreeGift(engine::Object* sender);
    void sendSpecialGift(engine::Object* sender);
    void sendCustomGift(engine::Object* sender);
    void onInfoClicked(engine::Object* sender);

    engine::Weak<IncompleteBuilding> m_building; ///< the panel
    int m_specialGiftLevel = 0;                  ///< of friendship
    int m_specialGiftValue = 0;
};

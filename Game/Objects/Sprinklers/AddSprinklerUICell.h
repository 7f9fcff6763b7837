#pragma once

#include "Engine/Scene/Node.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Objects/Construction/MaterialCard.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

class AddSprinklerUI;
class AreaBase;
class StoreData;

/// The sprinkler on sale, with its buttons to buy one and to ask a friend for one.
class AddSprinklerUICell : public engine::Node, public QMAlertWindowDelegate
{
public:
    AddSprinklerUICell(AreaBase* well, AddSprinklerUI* panel);

    AddSprinklerUI* getOwner() const;
    void setOwner(AddSprinklerUI* panel);
    void buy(engine::Object* sender);
    void invite(engine::Object* sender);
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

protected:
    void createCellAppropriateButtons(StoreData* item);

private:
    engine::Weak<AddSprinklerUI> m_pOwner;
    engine::Weak<AreaBase> m_pWell;
    MaterialCard m_card;
    PayMethod m_price;          ///< as the button shows it
    bool m_isConfirmed = false; ///< the player has agreed to the price
};

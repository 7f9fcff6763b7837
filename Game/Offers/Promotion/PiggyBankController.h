#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Goods/Shop/PayMethod.h"

namespace engine
{
class Dictionary;
class Node;
}

class StoreData;

/// Tells the piggy bank what the player spends.
class PiggyBankController : public engine::has_slots
{
public:
    PiggyBankController();
    ~PiggyBankController() override;
    static PiggyBankController* instance();
    /// Each load may bring another player or other features.
    void readSettings();

    /// The player has paid for an item. Whether that counts says what is saved, shortly before or after.
    void onPaid(int itemId, const PayMethod& price);
    /// The item is that of a placed object. It is null for what was paid already, which the parameters name.
    void addPiggyBankDataCommon(StoreData* item, const char* serviceName, const char* actionName,
                                engine::Dictionary* params);
    bool isPiggyBankItem(int storeId);
    static bool isNewPiggybankValid();
    void experienceAdded(int amount);
    void showPiggyBankMainLayer();
    /// Null when there is none.
    engine::Node* getPiggyBankHUDIcon();

protected:
    void addPiggyBankData(StoreData* item, engine::Dictionary* params);

private:
    void record(int itemId, const PayMethod& price);

    // The levels at which the bank opens and closes; -1 until the scripts have said so.
    int m_startLevel = -1;
    int m_endLevel = -1;
    bool m_isEnabled = false;
    int m_placedItem = 0; ///< until it is paid
    int m_paidItem = 0;
    PayMethod m_paidPrice;
};

#pragma once

#include "Engine/Base/Signal.h"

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

    /// The item may be null when the parameters name one.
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
    // The levels at which the bank opens and closes; -1 until the scripts have said so.
    int m_startLevel = -1;
    int m_endLevel = -1;
    bool m_isEnabled = false;
};

#pragma once

#include "Engine/Base/Object.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"

class CLevelupDummyAreaBase;
class CNpcSystemLevelupContext;

/// Levels up the guest centre and reports every payment.
class CNpcLevelUpController : public IFeatureLevelupCallback
{
public:
    static CNpcLevelUpController* sharedInstance();

    CNpcLevelUpController();
    ~CNpcLevelUpController() override;

    void onLevelup() override;
    std::string getIconName() const override;
    std::string getName(bool asKey) const override;
    std::string getLevelupTitle() const override;
    bool isFeatureUnlocked() const override { return true; }

    virtual CLevelupDummyAreaBase* getDummyAreaBase();
    /// Tells the server. The type names how it was paid.
    virtual void sendUpgrade(int itemId, int count, const char* type);

    /// Opens the upgrade panel.
    void tryLevelUp();
    void setCurrentLevel(int level);
    void updateRequiredInfo();
    void parseLevelUp(const char* text, int length);
    void parseLevelUpData(const char* text, int length);
    void addLevelupData(const char* itemId, int count);
    CNpcSystemLevelupContext* getLevelupContext() const { return m_context.get(); }
    int getMaxLevel() const;
    /// What the next level unlocks. Both stay as they are when the script doesn't say.
    void getUnlockLevelStar(int& level, int& star, bool limited);

protected:
    CLevelupContext* getPaidContext() const override;
    void savePayment(const LevelupPayment& payment) override;
    /// Whether it is the guest centre of the time-limited event.
    virtual bool isLimited() const { return false; }

    engine::Ref<CNpcSystemLevelupContext> m_context;
};

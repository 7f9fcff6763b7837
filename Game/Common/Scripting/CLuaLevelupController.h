#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/MapObject/Upgrade/IFeatureLevelupCallback.h"

#include <map>

namespace engine
{
class Array;
}
class CLevelupDummyAreaBase;
class CLuaLevelupContext;

/// Levels up an object by the rules of a script.
class CLuaLevelupController : public IFeatureLevelupCallback
{
public:
    /// What a script function is for. Each gets the object's id first.
    enum HandlerKind : int
    {
        OnLevelup = 1,       ///< the new level
        OnUpgrade = 2,       ///< what was put in: item or material, count, and how it was paid for
        OnMaxLevel = 3,      ///< there is no further level
        GetLevelupTitle = 4, ///< answers a text, as the next three do
        GetLevelupSubtitle = 5,
        GetName = 6,
        GetIconName = 7,
        GetCondition = 8, ///< makes a condition of an entry of the configuration
        CheckCondReached = 9,
        NeedShowUseMaterialTip = 10,
        GetObtainedInfo = 11
    };

    /// Replaces the controller that the object has.
    static CLuaLevelupController* create(int objectId);
    static void destroy(CLuaLevelupController* controller);
    /// Appends what stands for the objects that can use the item.
    static void fillGearList(engine::Array* gears, int itemId);

    explicit CLuaLevelupController(int objectId = 0);
    ~CLuaLevelupController() override;

    virtual void registerScriptHandler(int kind, int handler);
    virtual void unregisterScriptHandler(int kind);
    /// 0 for none.
    int getScriptHandler(int kind) const;

    int getObjectId() const { return m_objectId; }
    void setObjectId(int objectId) { m_objectId = objectId; }
    CLuaLevelupContext* getLevelupContext() const;
    CLevelupDummyAreaBase* getDummyAreaBase();
    void setCurrentLevel(int level);
    int getMaxLevel() const;
    /// The next level is told to the script in any case.
    void reset() { m_lastReportedLevel = 0; }
    /// The levels as JSON.
    void parseLevelUpConfig(const char* text, int length);
    void addLevelUpData(const char* key, int value);
    void clearLevelUpData();
    /// Opens the upgrade panel, or tells the script that there is no further level.
    void tryLevelUp();
    int getObtainedInfo(const char* key);

    bool useGiftForLevelup(int itemId, int count) override;
    bool useBarnItemForLevelup(int itemId, int count) override;
    bool useLabStoreItemForLevelup(int itemId, int count) override;
    bool buyItemForLevelup(int itemId, int count) override;
    bool buyItemForLevelup(int itemId, int count, bool levelupNow) override;
    bool levelupBySpendRC(int amount) override;
    bool usCoinsForLevelup(int coins) override;
    void onLevelup() override;
    int itemConsumedInLevelUp(int itemId) override;
    bool checkCondReached(UpgradeCond* condition) override;
    bool needShowUseMaterialTip() override;
    std::string getIconName() const override;
    std::string getName(bool asKey) const override;
    std::string getLevelupTitle() const override;
    std::string getLevelupSubtitle() const override;
    bool isFeatureUnlocked() const override { return true; }

private:
    static inline constinit Zentik::Lasting<std::map<int, CLuaLevelupController*>> m_sControllerMap; ///< by object

    engine::Ref<CLuaLevelupContext> m_context;
    std::map<int, engine::ScriptHandler> m_handlers; ///< by kind
    int m_objectId = 0;
    int m_lastReportedLevel = 0;
};

#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Script/LuaStack.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"
#include "Library/Util/Lasting.h"

#include <cstddef>
#include <map>
#include <string>

namespace engine
{
class Array;
}
class CLevelupDummyAreaBase;
class CLuaLevelupContext;

/// Levels up an object by the rules of a script: the script gives the table of levels, judges the conditions, and hears
/// of every payment.
class CLuaLevelupController : public engine::Object, public IFeatureLevelupCallback
{
public:
    /// What a script function is asked or told, as scripts number it. The object's id comes first in all.
    enum HandlerKind : int
    {
        Levelup = 1,   ///< level
        Payment = 2,   ///< item id or name, count, method
        LastLevel = 3, ///< the player wants to go beyond it
        Title = 4,     ///< gives a text, like the next three
        Subtitle = 5,
        Name = 6,
        IconName = 7,
        Condition = 8,       ///< key, entry; gives type, id, count, price, name and parameter of the event
        ConditionMet = 9,    ///< condition; gives yes or no
        UseMaterialTip = 10, ///< gives yes or no
        ObtainedCount = 11   ///< key; gives a count, and whether it counts
    };

    /// Lives until it is destroyed, or another one is created for the same object.
    static CLuaLevelupController* create(int objectId);
    static void destroy(CLuaLevelupController* controller);
    /// Appends what stands for the objects that can use the item.
    static void fillGearList(engine::Array* gears, int itemId);

    /// There is one function for each kind.
    virtual void registerScriptHandler(int kind, int handler) { m_handlers[kind] = handler; }
    virtual void unregisterScriptHandler(int kind) { m_handlers.erase(kind); }
    /// 0 for none.
    int getScriptHandler(int kind) const;

    int getObjectId() const { return m_objectId; }
    void setObjectId(int objectId) { m_objectId = objectId; }
    CLuaLevelupContext* getLevelupContext() const { return m_context; }
    CLevelupDummyAreaBase* getDummyAreaBase() const;
    void setCurrentLevel(int level);
    int getMaxLevel() const;
    /// The present level will be reported once more.
    void reset() { m_lastReportedLevel = 0; }

    void parseLevelUpConfig(const char* json, size_t length);
    void addLevelUpData(const char* key, int value);
    void clearLevelUpData();

    /// Opens the upgrade panel.
    void tryLevelUp();

    void onLevelup() override;
    bool checkCondReached(UpgradeCond* condition) override;
    bool needShowUseMaterialTip() override;

    std::string getIconName() const override { return askText(IconName); }
    std::string getName(bool) const override { return askText(Name); }
    std::string getLevelupTitle() const override { return askText(Title); }
    std::string getLevelupSubtitle() const override { return askText(Subtitle); }
    bool isFeatureUnlocked() const override { return true; }

    /// What one entry of the next level asks for.
    UpgradeCond createCondition(const std::string& key, engine::Object* value) const;
    /// Below 0 when the script doesn't count this.
    int getObtainedInfo(const char* key) const;

protected:
    CLevelupContext* getPaidContext() const override;
    void savePayment(const LevelupPayment& payment) override;
    bool savesBeforeLevelup() const override { return true; }

private:
    CLuaLevelupController();
    ~CLuaLevelupController() override;
    void retire();

    /// The results, as many as were asked for; else none.
    engine::Ref<engine::Array> call(HandlerKind kind, const engine::LuaValue::List& arguments = {},
                                    int results = 0) const;
    std::string askText(HandlerKind kind) const;
    bool askTruth(HandlerKind kind, const engine::LuaValue::List& arguments = {}) const;

    engine::Ref<CLuaLevelupContext> m_context;
    std::map<int, int> m_handlers;
    int m_objectId = 0;
    int m_lastReportedLevel = 0;

    /// By object id.
    static inline constinit Zentik::Lasting<std::map<int, engine::Ref<CLuaLevelupController>>> m_sControllerMap;
};

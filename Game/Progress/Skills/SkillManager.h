#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Script/ScriptHandler.h"

#include <string>
#include <vector>

namespace engine
{
class Array;
class Dictionary;
class Node;
}
class SkillControllerBase;
class SkillEffectBase;

/// The skills that the player can cast. Scripts and the server know the numbers.
enum SkillId : int
{
    SkillIdBees = 1,
    SkillIdInstantProduce = 2,
    SkillIdFrugalPowder = 5,
    SkillIdTreeZapper = 11,
    SkillIdRipeningGas = 23,
    SkillIdWildHunger = 24,
    SkillIdOutOfNowhere = 33
};

/// How far a cast is, also told to the skill script.
enum SkillStatus : int
{
    SkillStatusIdle = 0, ///< the player chooses a target
    SkillStatusStarted = 1,
    SkillStatusCast = 2,
    SkillStatusDropped = 3, ///< it finishes by itself, and another may start
    SkillStatusCancelled = 4,
    SkillStatusStopped = 5,
    SkillStatusLeft = 6 ///< for the shop or the gift box
};

/// Starts and ends the player's skills and asks the skill script.
class SkillManager
{
public:
    static SkillManager* sharedInstance();

    SkillManager();
    ~SkillManager();
    SkillManager(const SkillManager&) = delete;
    SkillManager& operator=(const SkillManager&) = delete;

    // Casting

    /// The output is what the script worked out for the skill's level. False when there is nothing to cast it on.
    bool runSkill(SkillId id, engine::Dictionary* output);
    void stopRunningSkill();
    void cancelRunningSkill();
    /// Others hold back their own reactions meanwhile.
    bool isRunningSkill() const { return m_running; }
    /// Lets a cast finish by itself.
    void dropSkill(SkillControllerBase* controller);
    void onAutonomySkillFinished(SkillControllerBase* controller);

    /// Tells the script's function. What the numbers mean depends on the status; a cast gives its place on screen.
    void postSkillEvent(int skill, SkillStatus status, int a, int b, int c);
    void registerScriptHandler(int handler);
    void unregisterScriptHandler();

    // The skill lab

    int getLabLevel();
    bool isLabUnlock();
    void unlockLab();
    int getLabUnlockLevel();
    engine::Node* getLabBuilding();
    void playLabProfessionAnim(int profession);
    void openLabUI();
    void openPlaySkillUI();
    void checkIfNeedLabGuide();

    /// The player's professions, in ascending order.
    std::vector<int> getClassRecord();
    bool hasClass(int profession);
    bool isRareSeedsBarnUnlock();

    // Skills

    int getSkillLevel(int skill);
    /// Null for none.
    engine::Dictionary* getSkillOutputValue(int skill, int level);
    int getSkillSciInc(int skill);
    int getSkillEssenceUsage(int skill);
    std::string getSkillNameById(int skill);
    std::string getSkillIconNameById(int skill);
    int getPassiveSkillId(int skill, int itemId);
    bool isInBlacklist(int skill, int itemId);
    int getUpgradeTimes();
    /// What shows that the skill is ready on a map object. Null for none.
    SkillEffectBase* createSkillEffect(int skill);

    int getEssencePoints();
    void addEssencePoints(int delta);
    void essenceChanged(int value);

    // Rare seeds and drops. The outputs stay as they are when the script has no answer.

    void tryHarvestRareSeed(int itemId, int& seed, int& count, int& passiveSkill);
    void getPossibleRareSeedID(int itemId, int& seed, int& count, int& third);
    void getProducerOfRareSeed(int seed, int& a, int& b);
    /// The script puts the drops into the array.
    void tryCollectRandomDrop(int objectId, int itemId, int productId, int count, int skill, int skillLevel,
                              engine::Array* drops, bool flag);
    void onGotRareSeedsForSkillUpgrade(int seed, int count);
    void showRareSeedsFullTips(int itemId);

    // The skill bar on the HUD

    void setPlayLayerVisible(bool visible, bool animated);
    void publishSkillControlEvent(int a, int b, int c);

private:
    /// The target: its tile and item.
    void endRunningSkill(SkillStatus status, const int (&target)[3]);

    engine::Ref<SkillControllerBase> m_current;
    std::vector<engine::Ref<SkillControllerBase>> m_autonomousSkills;
    engine::ScriptHandler m_scriptHandler;
    bool m_running = false;
};

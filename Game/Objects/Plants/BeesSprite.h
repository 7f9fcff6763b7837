#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"

#include <vector>

namespace engine
{
class Sprite;
}
class AreaBase;
class GameMap;
class MakerUI;
class Plant;

/// Insects that fly from their house to pollinate a ripe plant, and bring honey home.
class BeesSprite : public engine::Node, public engine::has_slots
{
public:
    explicit BeesSprite(MakerUI* maker);
    ~BeesSprite() override;

    /// Goes on after the house was hidden or a skill had the bees.
    void resumeWork();
    void setProductFinished();
    /// Waits for one of the two above.
    void cancelAndStopWork();
    /// The same, but honey that was on its way is in the house at once.
    void cancelStop(float = 0);
    void scheduleCancelStop();
    /// The house goes away.
    void clearMakeUI();
    bool carryingHoney() const { return m_bCarryingHoney; }
    bool comingBack() const { return m_bComingBack; }

protected:
    void checkForNextPollination(float = 0);

    // The flight, step by step. Each step begins the next.

    void startMoving();
    void animateSprite1();
    void animateSprite2();
    void animateSprite3();
    void comeOutOfHive();
    void moveToClover();
    void addToCloverAndDance();
    void comeOutOfClover();
    void moveBackToHive();
    void addBackToHive();
    void removeSprite3();

    void pollinate();
    /// The plant is still worth the flight.
    bool sanityCheckEdgeCase();
    void handleFlip(float destinationX, float currentX);
    void toggleFlipX();
    void chosenCloverSignal(AreaBase* object);

private:
    using Step = void (BeesSprite::*)();

    bool hasButterflies() const;
    bool isMakerFlipped() const;
    bool canPollinate(const Plant* plant) const;
    Plant* findFlower(GameMap* map) const;
    engine::Sprite* createInsect() const;
    void moveInsect(size_t index, Step next);
    void flyTo(const engine::Point& destination, float distance, Step next);
    /// The house is still on the farm that the player sees. Otherwise the flight is called off.
    bool isAtHome();
    void moveTo(engine::Node* parent, int zOrder);
    void searchIn(float seconds);
    void followTarget();
    void forgetTarget();

    engine::Weak<Plant> m_pTarget;
    engine::Weak<MakerUI> m_pMaker;
    std::vector<engine::Ref<engine::Sprite>> m_pSprites; ///< the insects of this flight
    float m_fStepDuration = 0;                           ///< of one insect's way out of the house, or into it
    bool m_bCarryingHoney = false;
    bool m_bComingBack = false;
};

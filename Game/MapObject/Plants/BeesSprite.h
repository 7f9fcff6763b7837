#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"

class AreaBase;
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
    void scheduleCancelStop();
    /// The house goes away.
    void clearMakeUI();
    bool carryingHoney() const { return m_bCarryingHoney; }
    bool comingBack() const { return m_bComingBack; }

protected:
    void cancelStop(float = 0);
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
    engine::Weak<Plant> m_pTarget;
    engine::Weak<MakerUI> m_pMaker;
    bool m_bCarryingHoney = false;
    bool m_bComingBack = false;
};

/*
 * Declares a building that takes touches, opens the harvester's panel and also serves as the
 * delegate of the alert about missing gas.
 */
#pragma once

#include "Game/Objects/Building/ConstructableBuilding.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

/// The crop harvester, a building that opens its work panel.
class Duzovazere : public ConstructableBuilding, public QMAlertWindowDelegate
{
public:
    explicit Duzovazere(AreaData* record);

    void animateDuzovazere();
    void onAnimationCompleted();
    void showDuzovazereUI();
    bool isTouchingBuild(engine::Touch* touch);
    bool isTouchingBuild(const engine::Point& point);

    using AreaBase::isAreaBaseTouched;
    // Overriding this one overload would hide the others of the base class; the using line keeps
    // them visible, and ccTouchEnded calls the one that takes a touch.
    bool isAreaBaseTouched(const engine::Point& point) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

private:
    bool m_bAnimating = false; ///< at work: the panel doesn't open
};

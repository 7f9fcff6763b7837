/*
 * Interface of a panel that owns its reward cells and points back to the window hosting it. The
 * cells sit in a vector of unique_ptr and are destroyed with the panel, while the window pointer
 * is merely borrowed. The rest of the interface covers scene entry, touches, and refreshing the
 * button and days.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <memory>
#include <vector>

namespace engine
{
class AnimationManager;
}
class CalendarSignInLayer;
// A forward declaration is enough for the class body, provided the constructor and destructor stay
// in the source file.
class CNewbieCell;

/// Tab with the seven login rewards of a new player.
class CNewbiePanel : public CBaseLayer, public engine::has_slots
{
public:
    /// Takes the node over.
    static CNewbiePanel* create(engine::Node* node, engine::AnimationManager* manager);

    CNewbiePanel();
    ~CNewbiePanel() override;
    using CBaseLayer::init;
    // A second init with other parameters would hide the base's versions. The using declaration
    // above keeps them callable on this class.
    bool init(engine::Node* node, engine::AnimationManager* manager);
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

    // Stores the pointer without taking ownership. Pass null before the window is destroyed, or
    // getDelegate hands out a dangling pointer.
    void setDelegate(CalendarSignInLayer* window) { m_delegate = window; }
    CalendarSignInLayer* getDelegate() const { return m_delegate; }
    void refreshLoginButton();
    /// The one to claim now, or null.
    CNewbieCell* getRewardCell();
    // The unnamed float has a default, so the method can be called with no argument as well as by
    // a callback that supplies a float.
    void updateLoginDays(float = 0);

protected:
    void menuCallback(engine::Object* sender);

private:
    // Not owned, and null until setDelegate is called.
    CalendarSignInLayer* m_delegate = nullptr;
    // The panel is the sole owner. Clearing the vector deletes the cells and leaves raw pointers
    // to them dangling, and the unique_ptr elements also make the panel impossible to copy.
    std::vector<std::unique_ptr<CNewbieCell>> m_cells;
};

/*
 * Declares a panel that is also a store panel delegate and, through has_slots, a signal receiver.
 * create and init take the same node and animation manager. The refreshes of points, packs and
 * status are public while the matching init steps are protected, so outside code can refresh a
 * part but not build it. A chosen pack count comes in through onOkButton and a request result
 * through onVipPackRequestDone.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Barn/StorePanelLayerDelegate.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/Vip/VipManager.h"

namespace engine
{
// A forward declaration is enough, because this header only uses pointers to the class.
class AnimationManager;
}

/// VIP tab of the sign-in window: daily points and packs.
class VipPackPanel : public Zentik::CPanel, public StorePanelLayerDelegate, public engine::has_slots
{
public:
    /// Takes the node over. Null without one.
    static VipPackPanel* create(engine::Node* node, engine::AnimationManager* manager);

    ~VipPackPanel() override;
    using Zentik::CPanel::init;
    // Declaring an init here hides the ones in CPanel, which is why the using line above brings
    // them back.
    bool init(engine::Node* node, engine::AnimationManager* manager);
    void onEnter() override;
    void onExit() override;

    void updatePointsPart();
    void updatePackPart();
    void updateStatusPart();
    /// How many packs to claim.
    void onOkButton(int itemId, int count) override;
    // The status type is nested in VipManager and cannot be forward declared, hence the full
    // include of that header.
    void onVipPackRequestDone(VipManager::VipRequestStatus status, const std::string& request);

protected:
    bool initPointsPart();
    bool initPackPart();
    bool initVipStatusPart();
    void menuCallback(engine::Object* sender);
    void popPackQuestionTip();
    void popPackNumSelectPanel();
    void playClaimPointsAnim();
    void claimPointsAnimDone(engine::Node* points);
    void playButtonDance(engine::Node* button);
    void stopButtonDance(engine::Node* button);
};

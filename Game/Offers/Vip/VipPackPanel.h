#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Base/Signal.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/Goods/Barn/StorePanelLayerDelegate.h"
#include "Game/Offers/Vip/VipManager.h"

#include <string>

namespace engine
{
class AnimationManager;
class MenuItem;
}

/// VIP tab of the sign-in window: daily points and packs.
class VipPackPanel : public Zentik::CPanel, public StorePanelLayerDelegate, public engine::has_slots
{
public:
    /// Takes the node over. Null without one.
    static VipPackPanel* create(engine::Node* node, engine::AnimationManager* manager);

    ~VipPackPanel() override;
    using Zentik::CPanel::init;
    bool init(engine::Node* node, engine::AnimationManager* manager);
    void onEnter() override;
    void onExit() override;

    void updatePointsPart();
    void updatePackPart();
    void updateStatusPart();
    /// How many packs to claim.
    void onOkButton(int itemId, int count) override;
    void onVipPackRequestDone(VipManager::VipRequestStatus status, const std::string& request);

protected:
    void initPointsPart();
    void initPackPart();
    void initVipStatusPart();
    void menuCallback(engine::Object* sender);
    void popPackQuestionTip();
    void popPackNumSelectPanel();
    void playClaimPointsAnim();
    void claimPointsAnimDone(engine::Node* points);
    void playButtonDance(engine::Node* button);
    void stopButtonDance(engine::Node* button);

private:
    engine::Node* getPart(int tag) const;
    engine::MenuItem* getButton(int tag) const;
    void showPart(int tag, bool show);
    /// The button dances while there is something to claim, and can't be pressed otherwise.
    void offerClaim(int buttonTag, bool offer);
    /// Writes into a box, in place of what stood there.
    void write(int box, const std::string& text, const char* font, int size, const engine::Color3B& color,
               float widthShare);

    engine::Ref<engine::Node> m_content;
    engine::Ref<engine::AnimationManager> m_animations;
};

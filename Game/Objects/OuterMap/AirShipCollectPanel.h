/*
 * Declares the panel that shows the landed ships of a station and builds its view from a layout.
 * The station creates it, passes the list of ships, then itself as delegate, and queues the panel
 * for display. While the panel is open, a further landing makes the station send its whole list
 * again.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Node.h"
#include "Game/Objects/OuterMap/shipData.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <map>
#include <string>
#include <vector>

class AirShipTrigger;

/// Lists the goods that have landed, and collects them with one button.
class AirShipCollectPanel : public engine::Node,
                            public engine::has_slots,
                            public engine::AnimationDelegate,
                            public engine::MemberAssigner,
                            public engine::SelectorResolver
{
public:
    /// Null when the layout is missing.
    static AirShipCollectPanel* create();
    ~AirShipCollectPanel() override;
    bool init() override;

    /// Who hands out the goods. Not owned.
    void setDelegate(AirShipTrigger* station);
    // Runs before setDelegate() when the station opens the panel, so it has to work while
    // m_station is still empty.
    void setDisplayShipData(const std::vector<shipData>& ships);
    void closePanel();

    void onEnter() override;
    void onExit() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    void onButtonClicked(engine::Object* sender);
    void addItemIcon(int index, const std::string& path);
    void internetImageReady(const char* path, const char* id, const char* kind);

private:
    engine::Point getPlace(int index) const;

    engine::Ref<engine::AnimationManager> m_animations;
    LayoutMembers m_nodes{"mLayerProducts", "mLabelTitle", "mMenuOK"};
    std::vector<shipData> m_ships;
    // Two ships may bring the same item, so one key can hold several entries, where a plain map
    // would keep one.
    std::multimap<int, int> m_waiting; ///< ships by the item whose icon is downloaded
    // Weak, so the panel does not keep the station alive and must check the link before use.
    engine::Weak<AirShipTrigger> m_station;
    bool m_isClicked = false;
};

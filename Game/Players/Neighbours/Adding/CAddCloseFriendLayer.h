#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Signal.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Panel/QMLayer.h"
#include "Game/UI/Scroll/DefaultTableViewDelegate.h"
#include "Game/UI/Scroll/QMTableViewDataSource.h"

#include <map>
#include <string>

namespace engine
{
class Array;
}

/// A panel where the player picks neighbours to become close friends.
class CAddCloseFriendLayer : public Zentik::QMLayer,
                             public engine::MemberAssigner,
                             public QMTableViewDataSource,
                             public DefaultTableViewDelegate,
                             public engine::has_slots
{
public:
    /// Why there is nobody to pick, in the player's language. Null when there is.
    static const char* getObstacle();
    static CAddCloseFriendLayer* create();
    /// This neighbour comes first and is ticked.
    static CAddCloseFriendLayer* createWithPreferId(const char* uid);
    explicit CAddCloseFriendLayer(const char* preferredUid = nullptr);
    ~CAddCloseFriendLayer() override;

    /// Called once after the preferred neighbour was asked.
    void setCloseFunc(const engine::Callback<>& function) { m_closeFunction = function; }

    bool isNeighborSelected(const std::string& uid) const;
    void selectNeighbor(const std::string& uid, bool selected);
    void sendCloseFriendRequest();
    void onAddCloseFriendResponse(bool success);

    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;

protected:
    static constexpr const char* layoutFile = "SelectCloseFriendPanel.ccbi";

    bool initPanel() override;
    bool initMenu() override;
    bool initTitle();
    bool initDataSource();
    bool initNeighborList();
    void onMenuPressed(engine::Object* sender);

private:
    void leave();

    LayoutMembers m_nodes{"layerMenu", "btnClose", "btnSend", "viewNode", "cellTemplate", "titleNode"};
    engine::Weak<engine::TableView> m_table;
    engine::Ref<engine::Array> m_candidates; ///< PlayerData
    std::map<std::string, bool> m_selection; ///< by uid
    std::map<std::string, bool> m_asked;     ///< by uid: who is in the request that waits for its answer
    std::string m_preferredUid;
    engine::Callback<> m_closeFunction;
};

#pragma once

#include "Game/Objects/OuterMap/OuterAreaBase.h"

/// A notice board beside the building area, with tips on how to expand it.
class TipsBoard : public OuterAreaBase
{
public:
    static constexpr int mapTag = 2345; ///< the board is a child of the map
    /// Kept on the server: the player has opened the tips from here.
    static constexpr const char* openedKey = "tiboard_gui_sh";

    /// Null without a skin.
    static TipsBoard* create();
    ~TipsBoard() override;
    bool init() override;

    /// Nothing happens while the board still shakes.
    void openUI();
    engine::Node* getBoard() const { return getBuildingNode(); }

    std::string getBuildingName() override;
    bool isUnlocked() override;
    void onClickedIfLocked() override;
    void onClickedIfUnlocked() override;
};

/*
 * Supplies the rows of two hint lists, each row an icon with localized text under a row number,
 * and derives the cell height from an icon. Both classes are made through createData, which runs
 * init first, so the rows exist before scrollCellHeight reads one. Scripts can create the same
 * data through the bindings at the end.
 */
#include "Game/Players/Neighbours/Guide/NeighborTipsLayerData.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Session/Application/GameApplication.h"

#include <memory>

namespace
{
// A failed init deletes the object and returns null; otherwise the caller owns the bare pointer.
template <class Data> Data* createData()
{
    auto data = std::make_unique<Data>();
    return data->init() ? data.release() : nullptr;
}

/// 0 for a row without an icon.
float getIconHeight(const CScrollTipsLayerData& data, int row)
{
    // A sprite is made just to measure the icon.
    const std::string icon = data.getTipsData(row).icon;
    return icon.empty() ? 0
                        : getApp()->getTextureManager()->spriteWithFrameNameSafe(icon.c_str())->getContentSize().height;
}
}

// The list

NeighborTipsLayerData* NeighborTipsLayerData::create()
{
    return createData<NeighborTipsLayerData>();
}

bool NeighborTipsLayerData::init()
{
    // The row numbers are keys and have gaps: 3 and 10 to 19 are unused here. Row 1 must keep its
    // icon, because scrollCellHeight measures that one.
    static constexpr struct
    {
        int row;
        const char* icon;
        const char* textKey;
    } hints[] = {{1, "kitchenbutton_like0.png", "neighbor_sorting_rule_hints_favourite"},
                 {2, "panelui_neighbor.png", "neighbor_sorting_rule_hints_recenthelper"},
                 {4, "neighbours_button_sort_new.png", "neighbor_sorting_rule_hints_new"},
                 {5, "neighbours_button_sort_fr0.png", "neighbor_sorting_rule_hints_need_help"},
                 {6, "neighbours_button_sort_lv.png", "neighbor_sorting_rule_hints_level"},
                 {7, "icon_charm_2.png", "charm_display_neighbor_tips"},
                 {8, "neighbours_button_sort_loudsp.png", "neighbor_sorting_rule_hints_callback"},
                 {9, "panelui_island.png", "sf_neighbor_sort_sf"},
                 {20, "storeMarkBG2-select.png", "sf_neighbor_sf_first"},
                 {21, "neighbours_button_sort_up.png", "neighbor_sorting_rule_hints_descending"},
                 {22, "neighbours_close.png", "neighbor_sorting_rule_hints_delete"}};
    setScrollTipsLayerTitle(Zentik::localized("sf_neighbor_tips_title"));
    for (const auto& [row, icon, textKey] : hints)
        addTipsData(row, {icon, Zentik::localized(textKey)});
    return true;
}

float NeighborTipsLayerData::scrollCellHeight() const
{
    // An icon 100 high gives cells 83 high.
    return 0.83f * getIconHeight(*this, 1);
}

// Close friends

BuddyTipsLayerData* BuddyTipsLayerData::create()
{
    return createData<BuddyTipsLayerData>();
}

bool BuddyTipsLayerData::init()
{
    constexpr const char* icon = "neighbours_qinmidu.png";
    constexpr int maxLevel = 4;
    // The introduction sits at -1, outside the levels, and its icon sets the cell height.
    addTipsData(-1, {icon, Zentik::localized("tutorial_xp_close_friend")});
    // The last level is included, which makes five rows. Level 3 takes its text from
    // tutorial_level3_close_friend and also passes "3" as the row's number.
    for (int level = 0; level <= maxLevel; ++level)
    {
        const std::string number = std::to_string(level);
        addTipsData(level, {icon, Zentik::localized(("tutorial_level" + number + "_close_friend").c_str()), number});
    }
    return true;
}

float BuddyTipsLayerData::scrollCellHeight() const
{
    // An icon 40 high gives cells 60 high.
    return 1.5f * getIconHeight(*this, -1);
}

static const auto neighborBinding =
    engine::ScriptClass<NeighborTipsLayerData, CScrollTipsLayerData>("Game", "NeighborTipsLayerData")
        .function("create", &NeighborTipsLayerData::create);

static const auto buddyBinding =
    engine::ScriptClass<BuddyTipsLayerData, CScrollTipsLayerData>("Game", "BuddyTipsLayerData")
        .function("create", &BuddyTipsLayerData::create);

#pragma once

#include <vector>

/// The ways to add a neighbour that the code knows.
enum AddNeighborMethod : unsigned
{
    AddNeighborMethodFarmId = 1,
    AddNeighborMethodEmail = 3,
    AddNeighborMethodSMS = 4,
    AddNeighborMethodWeixin = 6,
    AddNeighborMethodSinaWeibo = 7,
    AddNeighborMethodQQ = 10
};

/// How a way to add neighbours is shown.
struct AddNeighborInfo
{
    AddNeighborMethod method;
    const char* iconFrame;
    const char* textKey;
};

inline constexpr AddNeighborInfo addNeighborCellInfo[] = {
    {AddNeighborMethodFarmId, "neighbours_npc.png", "neighbor_add_dock_farmid"},
    {AddNeighborMethodWeixin, "neighbours_weixin.png", "neighbor_add_dock_weixin"},
    {AddNeighborMethodSinaWeibo, "menu_sina.png", "neighbor_add_dock_sina_weibo"},
    {AddNeighborMethodQQ, "neighbours_qq.png", "QQ"}};

/// Whether a way may be offered, and how many of the table may.
bool gIsAddNeighborMethodValid(unsigned method);
int gGetValidAddNeighborMethodCount();

/// A way to add neighbours in a row of icons, with the middle of its place.
struct AddNeighborPlace
{
    const AddNeighborInfo* info;
    float x;
};

/// Those that may be offered, spread over a width.
std::vector<AddNeighborPlace> placeAddNeighborMethods(float width);

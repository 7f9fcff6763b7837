/*
 * Decides which ways to add neighbours may be offered and spreads them evenly over a row.
 */
#include "Game/Players/Neighbours/Adding/AddNeighborMethod.h"

#include "Game/Common/Util/GameUtil.h"

#include <algorithm>
#include <iterator>

bool gIsAddNeighborMethodValid(unsigned method)
{
    static constexpr unsigned socialNetworks[] = {2, 6, 7, 8, 10};
    // A number outside the list passes whatever the sharing setting: 1 always passes, 6 only while
    // sharing is allowed.
    return GameUtil::gIsAllowSocialShare() ||
           std::ranges::find(socialNetworks, method) == std::ranges::end(socialNetworks);
}

int gGetValidAddNeighborMethodCount()
{
    return static_cast<int>(std::ranges::count_if(addNeighborCellInfo, [](const AddNeighborInfo& info)
                                                  { return gIsAddNeighborMethodValid(info.method); }));
}

// Centres each way in an equal share of the width: four ways over 400 stand at 50, 150, 250 and
// 350, a single one at 200.
std::vector<AddNeighborPlace> placeAddNeighborMethods(float width)
{
    constexpr int maxPlaces = 6;
    const int count = std::min(gGetValidAddNeighborMethodCount(), maxPlaces);
    std::vector<AddNeighborPlace> places;
    for (int i = 0; i < count; ++i)
        if (gIsAddNeighborMethodValid(addNeighborCellInfo[i].method))
            places.push_back(
                {&addNeighborCellInfo[i], width / static_cast<float>(count) * (static_cast<float>(i) + 0.5f)});
    return places;
}

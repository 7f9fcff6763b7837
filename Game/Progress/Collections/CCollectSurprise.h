#pragma once

namespace engine
{
class Array;
}

/// Lets scripts roll for a surprise item directly.
class CCollectSurprise
{
public:
    CCollectSurprise() = delete;

    static bool randomDrop(int collectId, int producerId, int productId);
    /// What has to be collected for the item, or 0.
    static int getProductId(int collectId);
    /// Texts: the item, "0" and how many.
    static engine::Array* machineRandomDrop(int producerId);
};

#pragma once

#include <string>
#include <vector>

/// Items that running stories let drop, with their growing chances.
class CollectSurpriseData
{
public:
    /// One surprise: what drops, from which product, how likely.
    struct CollectSurpriseInfo
    {
        std::string storyType;
        int storyId = 0;
        int taskId = 0;
        int actionId = 0; ///< the producer's item
        int productId = 0;
        int collectId = 0; ///< what drops
        int rate = 0;      ///< percent
        int currentRate = 0;
        int increaseRate = 0; ///< after every miss
    };

    static CollectSurpriseData* sharedInstance();

    int infoNum() const { return static_cast<int>(m_infos.size()); }
    void addCollectSurpriseInfo(const CollectSurpriseInfo& info) { m_infos.push_back(info); }
    /// These two do nothing for an index that isn't there.
    bool queryCollectSurpriseInfo(int index, CollectSurpriseInfo& info) const;
    void updateCollectSurpriseInfo(int index, const CollectSurpriseInfo& info);
    void clearCollectSurpriseInfo() { m_infos.clear(); }

    /// The index, or -1.
    int match(int producerId, int productId);
    /// The item, or -1.
    int randomDrop(int producerId, int productId, bool emits);
    /// How many of a batch dropped something.
    int randomDrop(int producerId, int productId, int count);
    /// Tells the server.
    void randomItemDrop(int itemId);

    void loadCurrRateFromServer(CollectSurpriseInfo& info);
    void saveCurrRateToServer(const CollectSurpriseInfo& info);

    /// One draw for an entry, whose chance grows with each miss.
    bool roll(int index);
    const std::vector<CollectSurpriseInfo>& getInfos() const { return m_infos; }

private:
    std::vector<CollectSurpriseInfo> m_infos;
};

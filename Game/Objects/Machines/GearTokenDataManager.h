#pragma once

#include <set>

/// Which tokens the player has used. Each lets a machine make one more product.
class GearTokenDataManager
{
public:
    static GearTokenDataManager* getInstance();

    virtual ~GearTokenDataManager() = default;

    void clear() { m_usedTokens.clear(); }
    void addToken(int tokenId) { m_usedTokens.insert(tokenId); }
    bool isTokenUsed(int tokenId) const { return m_usedTokens.contains(tokenId); }
    /// Whether the product needs a token on that machine, and which.
    bool isAdditionProduct(int gearId, int productId, int& tokenId) const;
    bool isAdditionProductButNotUsed(int gearId, int productId) const;

private:
    std::set<int> m_usedTokens;
};

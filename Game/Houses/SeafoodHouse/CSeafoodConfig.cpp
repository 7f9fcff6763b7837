/*
 * Checks a product against the three that a fish can yield.
 */
#include "Game/Houses/SeafoodHouse/CSeafoodConfig.h"

bool CSeafoodConfig::canProduce(int productId) const
{
    return productId == m_basicProductId || productId == m_rareProduct1Id || productId == m_rareProduct2Id;
}

/*
 * Reports a promotion context as invalid, and setPurchased stores nothing that would change this
 * answer.
 */
#include "Game/Promotion/CPromotionBaseContext.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CPromotionBaseContext::isValid() const
{
    NOT_BUILT_YET;
    return false;
}

void CPromotionBaseContext::setPurchased()
{
    NOT_BUILT_YET;
}

/*
 * Answers questions about one package with null or false, after NOT_BUILT_YET, whatever the
 * package holds.
 */
#include "Game/Promotion/CSalePackage.h"

#include "Engine/Platform/NotBuiltYet.h"

const PackageItem* CSalePackage::getItem(int) const
{
    NOT_BUILT_YET;
    // Null for each index, negative ones included, so a loop over items must test the pointer.
    return nullptr;
}

void CSalePackage::setPackageTargetUserType(int)
{
    NOT_BUILT_YET;
}

// Not the opposite of isValidPackage: both return false.
bool CSalePackage::isPackageExpired()
{
    NOT_BUILT_YET;
    return false;
}

bool CSalePackage::isRequiredLevel()
{
    NOT_BUILT_YET;
    return false;
}

bool CSalePackage::hasRequiredRC()
{
    NOT_BUILT_YET;
    return false;
}

bool CSalePackage::isValidPackage()
{
    NOT_BUILT_YET;
    return false;
}

bool CSalePackage::isNovicePackageExpired()
{
    NOT_BUILT_YET;
    return false;
}

// The int reference is left as it was, so a caller should use it only after a true result.
bool CSalePackage::isInPackage(const char*, int, int&)
{
    NOT_BUILT_YET;
    return false;
}

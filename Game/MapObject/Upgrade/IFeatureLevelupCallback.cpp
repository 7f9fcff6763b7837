/*
 * Keeps a shared list of live level-up listeners. Building an IFeatureLevelupCallback adds its
 * address to mLevelUpCallBackVec, and destroying it takes the address out again, so the list holds
 * no pointer to a dead object. The vector behind mLevelUpCallBackVec must exist before the first
 * listener is built and outlast the last one.
 */
#include "Game/MapObject/Upgrade/IFeatureLevelupCallback.h"

#include <algorithm>

IFeatureLevelupCallback::IFeatureLevelupCallback()
{
    // The base part is built first, so the derived object is not complete yet when its address
    // enters the list. Nothing may call a listener through the list until its own constructor has
    // ended.
    mLevelUpCallBackVec->push_back(this);
}

IFeatureLevelupCallback::~IFeatureLevelupCallback()
{
    // A reference, not a copy: the erase below has to change the shared vector itself.
    std::vector<IFeatureLevelupCallback*>& all = *mLevelUpCallBackVec;
    const auto mine = std::find(all.begin(), all.end(), this);
    // Erasing end() is undefined, so an object that is no longer listed is passed over. Erasing
    // moves later entries down by one, so no loop over the list may destroy a listener while it
    // holds iterators or indexes into it.
    if (mine != all.end())
        all.erase(mine);
}

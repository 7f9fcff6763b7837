/*
 * Gives each kind of reward its own set of chain methods. Every body runs NOT_BUILT_YET and then
 * returns a neutral value: null for the next step, the icon and the count label, 0 for the count.
 * No state is read or written here, so the order of the calls makes no difference, and the steps
 * differ only in their class. The definitions follow the order of the classes in the header.
 */
#include "Game/Task/Reward/RewardChainNodes.h"

#include "Engine/Platform/NotBuiltYet.h"

// Null is also what marks the end of a chain, so a loop that follows successors from this step
// visits one step and stops.
AbsChainNode* CRCRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Returns nothing, so a caller can't tell from the call whether anything was paid.
void CRCRewarNode::addReward()
{
    NOT_BUILT_YET;
}

// Check the result for null before adding it to a parent or setting its position.
engine::Node* CRCRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

// With 0 from every step, a caller that adds up the counts of several steps gets 0, and one that
// shows only counts above 0 shows none.
int CRCRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

// Each class answers for itself, so starting at the coins instead of at the premium currency gives
// a walk of one step as well.
AbsChainNode* CCoinsRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CCoinsRewarNode::addReward()
{
    NOT_BUILT_YET;
}

engine::Node* CCoinsRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CCoinsRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

// The link doesn't depend on the reward: the body reads no data before it returns.
AbsChainNode* CExpRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CExpRewarNode::addReward()
{
    NOT_BUILT_YET;
}

engine::Node* CExpRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CExpRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

AbsChainNode* CDpRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The develop points are not written to the player or to a RewardsData here; the call leaves both
// as they are.
void CDpRewarNode::addReward()
{
    NOT_BUILT_YET;
}

engine::Node* CDpRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CDpRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

// The items stand between the develop points and the OP points in the order of the definitions,
// but the null here links them to neither.
AbsChainNode* CItemsRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CItemsRewarNode::addReward()
{
    NOT_BUILT_YET;
}

// The icon and the count label are separate nodes with separate null results, so test each one by
// itself.
engine::Node* CItemsRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The only count label defined in this file. The other steps use the one from CRewardChainNode,
// which gives null as well, so a caller meets the same result whichever step it asks.
engine::Node* CItemsRewarNode::createCountLabel()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CItemsRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

AbsChainNode* COpRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

void COpRewarNode::addReward()
{
    NOT_BUILT_YET;
}

engine::Node* COpRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int COpRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

AbsChainNode* CGasRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CGasRewarNode::addReward()
{
    NOT_BUILT_YET;
}

engine::Node* CGasRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CGasRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

// The normal and the super fertilizer are separate classes, and neither calls the other. A change
// made to one body doesn't reach its counterpart; the same goes for the kettles and the saws.
AbsChainNode* CFertilizerRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFertilizerRewarNode::addReward()
{
    NOT_BUILT_YET;
}

engine::Node* CFertilizerRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CFertilizerRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

AbsChainNode* CSuperFertilizerRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CSuperFertilizerRewarNode::addReward()
{
    NOT_BUILT_YET;
}

engine::Node* CSuperFertilizerRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CSuperFertilizerRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

AbsChainNode* CKettleRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CKettleRewarNode::addReward()
{
    NOT_BUILT_YET;
}

engine::Node* CKettleRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CKettleRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

AbsChainNode* CSuperKettleRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CSuperKettleRewarNode::addReward()
{
    NOT_BUILT_YET;
}

engine::Node* CSuperKettleRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CSuperKettleRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

// The four mystoken colours repeat the same four methods rather than share them, so a change meant
// for all colours has to be made in four places.
AbsChainNode* CGreenMystokenRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CGreenMystokenRewarNode::addReward()
{
    NOT_BUILT_YET;
}

engine::Node* CGreenMystokenRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CGreenMystokenRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

AbsChainNode* CYellowMystokenRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CYellowMystokenRewarNode::addReward()
{
    NOT_BUILT_YET;
}

engine::Node* CYellowMystokenRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CYellowMystokenRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

AbsChainNode* CBlueMystokenRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CBlueMystokenRewarNode::addReward()
{
    NOT_BUILT_YET;
}

engine::Node* CBlueMystokenRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CBlueMystokenRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

AbsChainNode* CPurpleMystokenRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CPurpleMystokenRewarNode::addReward()
{
    NOT_BUILT_YET;
}

engine::Node* CPurpleMystokenRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CPurpleMystokenRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

// The kitchen power has no normal and super pair, unlike the kettles before it and the saws after
// it.
AbsChainNode* CPowerRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CPowerRewarNode::addReward()
{
    NOT_BUILT_YET;
}

engine::Node* CPowerRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CPowerRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

AbsChainNode* CSawRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CSawRewarNode::addReward()
{
    NOT_BUILT_YET;
}

engine::Node* CSawRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CSawRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

AbsChainNode* CSuperSawRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CSuperSawRewarNode::addReward()
{
    NOT_BUILT_YET;
}

engine::Node* CSuperSawRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

int CSuperSawRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

// For the last step null is the natural answer: nothing is declared after the fluid, so a walk has
// to end here.
AbsChainNode* CFluidRewarNode::getSuccessor()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFluidRewarNode::addReward()
{
    NOT_BUILT_YET;
}

engine::Node* CFluidRewarNode::createIconNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The count is a plain int, so a 0 from here can't be told apart from a reward that holds no
// fluid.
int CFluidRewarNode::getRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

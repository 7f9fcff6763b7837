#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void CTaskGuideLayer::updateChangeOutputSelector()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::waitFocusJamMaterialSlector()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateFeedCow()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateAddMilkToCheeseMachine()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateProductItemFromMachine()
{
    NOT_BUILT_YET;
}

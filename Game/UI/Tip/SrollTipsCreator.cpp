#include "Game/UI/Tip/SrollTipsCreator.h"

#include "Engine/Platform/NotBuiltYet.h"

bool SrollTipsCreator::initTipsView(engine::Node*, const SrollTipsCreator::Rows&, float, std::vector<TapTipsNode>&, int,
                                    bool)
{
    NOT_BUILT_YET;
    return false;
}

bool SrollTipsCreator::fillTipsNode(engine::ScrollView*, const SrollTipsCreator::Rows&, float,
                                    std::vector<TapTipsNode>&)
{
    NOT_BUILT_YET;
    return false;
}

bool SrollTipsCreator::fillTipsNodeMultiline(engine::ScrollView*, const SrollTipsCreator::Rows&, float,
                                             std::vector<TapTipsNode>&)
{
    NOT_BUILT_YET;
    return false;
}

engine::Node* SrollTipsCreator::createTipCell(const TipsDataNode&, const engine::Size&, std::vector<TapTipsNode>&)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* SrollTipsCreator::createTipCellMulitiline(const TipsDataNode&, const engine::Size&,
                                                        std::vector<TapTipsNode>&)
{
    NOT_BUILT_YET;
    return nullptr;
}

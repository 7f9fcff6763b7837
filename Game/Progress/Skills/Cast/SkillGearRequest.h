#pragma once

#include "Engine/Base/Object.h"
#include "Game/Session/WebService/CWebService.h"

class SkillGear;

/// Asks the server which extra goods a machine yields.
class SkillGearRequest : public CWebService
{
public:
    explicit SkillGearRequest(int objectId);
    ~SkillGearRequest() override;

    void setSkillGear(SkillGear* view);
    SkillGear* getSkillGear() const;

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;

private:
    engine::Ref<SkillGear> m_skillGear; ///< has to store the goods, also when the farm has been left
};

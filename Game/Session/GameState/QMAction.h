#pragma once

#include "Engine/Base/Object.h"

#include <rapidjson/fwd.h>

#include <cstdint>
#include <memory>
#include <set>
#include <string>

namespace engine
{
class Dictionary;
}
class AreaData;
class CWebService;

/// One thing that the player did on a farm, on its way to the server. Or a request that travels with the others.
class QMAction
{
public:
    /// Many kinds need no record.
    QMAction(AreaData* record, const char* actionType, const char* method);
    /// The request belongs to the action.
    explicit QMAction(CWebService* request);
    virtual ~QMAction();
    QMAction(const QMAction&) = delete;
    QMAction& operator=(const QMAction&) = delete;

    void setMethodType(const char* method);
    void addParam(const char* name, int value);
    void addParam(const char* name, unsigned long value);
    void addParam(const char* name, const char* text);
    void addParam(engine::Dictionary* parameters);

    /// The farm on which it happened. The third farm's count as the home farm's.
    int getSceneType() const { return m_sceneType; }
    /// Null unless the action carries a request.
    CWebService* getWebService() const { return m_request.get(); }
    /// No other action has it.
    const std::string& getMethodID() const { return m_methodId; }
    const std::string& getActionType() const { return m_actionType; }
    const std::string& getMethod() const { return m_method; }

    /// Writes the parameters.
    void dataToJSON(rapidjson::Document& document, rapidjson::Value& value);
    /// Writes when and where it happened. The position counts from 1.
    void paramToJSON(rapidjson::Document& document, rapidjson::Value& value, int position);

    /// Parameters of a carried request that the batch says already.
    static const std::set<std::string>& FILTER_JSON();

private:
    QMAction();

    std::string m_method;
    std::string m_actionType;
    std::string m_methodId;
    int64_t m_createdAt; ///< server time, seconds
    int m_guideStep;     ///< -1 outside the guide
    int m_sceneType = 0;
    engine::Ref<engine::Dictionary> m_parameters;
    std::unique_ptr<CWebService> m_request;
};

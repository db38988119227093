"""questionLib: questions of the examination and the quiz; questionConfig: when the quiz is held."""

from texts.questions import QUESTIONS, QUIZ_DAYS, QUIZ_HOURS

KEYS = {"questionLib": ("nqid",), "questionConfig": ("sdate",)}
LOWEST_LEVEL = 15


def tables():
    questions = [{"nqid": number, "sdesc": question} | {f"so{place}": answer for place, answer in enumerate(answers, 1)}
                 for number, (question, *answers) in enumerate(QUESTIONS, 1)]
    return {"questionLib": questions, "questionConfig": [{"sdate": QUIZ_DAYS, "stime": QUIZ_HOURS, "nlv": LOWEST_LEVEL}]}

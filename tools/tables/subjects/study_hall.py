"""collage_questions and collage_questions_answers: the quiz of the family's study hall."""

from links import Link
from texts.families import STUDY_QUESTIONS

KEYS = {"collage_questions": ("naid",), "collage_questions_answers": ("naid", "noption")}
LINKS = [Link("collage_questions_answers.naid", "collage_questions.naid")]
REWARD = "5_0_10"  # power for the family, nothing, contribution for the player
SECONDS = 15


def tables():
    questions, answers = [], []
    for number, (question, right, wrong) in enumerate(STUDY_QUESTIONS, 1):
        right_option = number % 2 + 1
        options = (right, wrong) if right_option == 1 else (wrong, right)
        questions.append({"naid": number, "stestquestions": question, "sreward": REWARD, "sresult": right_option,
                          "nneedtime": SECONDS})
        answers += [{"naid": number, "noption": option, "scontent": text} for option, text in enumerate(options, 1)]
    return {"collage_questions": questions, "collage_questions_answers": answers}
